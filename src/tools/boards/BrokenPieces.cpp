/*
 * Collects the cells where pieces break, from Clear until the first piece without a powerup is
 * created, and draws them as rows of x and dots. A cell that breaks twice is kept once.
 */
#include "tools/boards/BrokenPieces.h"

#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/pieces/Chip.h"

namespace tools {

void BrokenPieces::Clear() {
    cells.clear();
    over = false;
}

void BrokenPieces::OnChipDestroy(match3::Slot* slot) {
    if (!over) {
        cells.emplace(slot->x, slot->y);
    }
}

void BrokenPieces::OnCreated(match3::Chip& chip) {
    // A powerup that the action makes doesn't end the collecting. Once set, over stays until
    // Clear.
    over = over || chip.powerup == match3::Chip::PowerupType::None;
}

std::vector<std::string> BrokenPieces::Rows() const {
    const match3::Board& field = match3::FieldAssistant::Main();
    std::vector<std::string> rows;
    // Row 0 is the lowest, so counting down puts the top row first.
    for (int y = field.Height() - 1; y >= 0; --y) {
        std::string& row = rows.emplace_back();
        for (int x = 0; x < field.Width(); ++x) {
            row += x > 0 ? " " : "";
            row += cells.contains({x, y}) ? 'x' : '.';
        }
    }
    return rows;
}

}  // namespace tools
