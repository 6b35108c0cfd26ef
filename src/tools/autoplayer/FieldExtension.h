#pragma once

#include <vector>

namespace match3 {
class Chip;
class Board;
}  // namespace match3

namespace tools {

// Power-ups on a board, for who plays it by itself.
struct FieldExtension {
    static bool PowerupsOnField(const match3::Board& field);  // rainbows or bombs

    // Adds those that nothing holds back.
    static void SetRainbowsForActivate(const match3::Board& field,
                                       std::vector<match3::Chip*>& found);
    static void SetBombsForActivate(const match3::Board& field, std::vector<match3::Chip*>& found);
};

}  // namespace tools
