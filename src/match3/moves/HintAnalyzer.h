#pragma once

#include <functional>
#include <vector>

#include "engine/base/Ref.h"

namespace match3 {

class Chip;
class Board;

// A move that is shown to the player: its pieces flash.
class Hint {
public:
    Hint() = default;
    explicit Hint(const std::vector<Chip*>& chips);

    explicit operator bool() const { return !chips.empty(); }
    const std::vector<engine::Ref<Chip>>& Chips() const { return chips; }

    void Do() const;
    void Undo();  // forgets them

private:
    std::vector<engine::Ref<Chip>> chips;
};

// Finds the best move of the board: power-ups first, then the greater shapes.
class HintAnalyzer {
public:
    HintAnalyzer();

    // The move that begins at a cell. Who was added last is asked first.
    using Marker = std::function<Hint(int x, int y, const Board& field)>;
    void AddMarker(Marker marker) { markers.push_back(std::move(marker)); }

    // Empty when there is none.
    Hint GetHint(const Board& field) const;

private:
    std::vector<Marker> markers;  // the best moves last
};

}  // namespace match3
