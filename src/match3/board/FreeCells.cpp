#include "match3/board/FreeCells.h"

#include <algorithm>
#include <bit>

#include "match3/board/BoardChanges.h"
#include "match3/board/Field.h"
#include "match3/board/Slot.h"

namespace match3 {

void FreeCells::Reset(const Field& field) {
    height = field.height;
    columns.assign(field.width + 2, 0);
    std::fill_n(columns.begin() + 1, field.width, ~std::uint64_t{0});
}

void FreeCells::Note(const Slot& slot) {
    if (slot.x >= 0 && slot.x + 2 < std::ssize(columns)) {  // else it has left the board
        columns[slot.x + 1] |= Bit(slot.y);
    }
}

// A column has its bits in one number.
bool FreeCells::IsTrusted() const {
    return BoardChanges::AreTrusted() && height <= 64;
}

bool FreeCells::MayBeAny() const {
    return !IsTrusted() || std::ranges::any_of(columns, [](auto column) { return column != 0; });
}

bool FreeCells::Find(const Field& field) {
    for (int x = 0; x < field.width; ++x) {
        std::uint64_t& column = columns[x + 1];
        for (std::uint64_t left = column; left != 0; left &= left - 1) {
            const int y = std::countr_zero(left);
            const Slot* slot = field.GetSlot(x, y);
            if (!slot || slot->GetChip()) {
                column &= ~Bit(y);
            }
        }
    }
    return MayBeAny();
}

int FreeCells::NextToFall(int x, int y) const {
    if (!IsTrusted() || y >= height) {
        return y;
    }
    const std::uint64_t below = columns[x] | columns[x + 1] | columns[x + 2];
    return y + std::countr_zero((below << 1) >> y);
}

}  // namespace match3
