#include "match3/board/AwakePieces.h"

#include <utility>

#include "match3/pieces/Chip.h"

namespace match3 {

void AwakePieces::Add(Chip& chip) {
    chip.awakeNumber = static_cast<int>(pieces.size());
    pieces.push_back(&chip);
    awake.resize(pieces.size() / 64 + 1);
    Wake(chip.awakeNumber);
}

void AwakePieces::Remove(Chip& chip) {
    const int number = std::exchange(chip.awakeNumber, Chip::NotOnBoard);
    if (number != Chip::NotOnBoard) {
        pieces[number] = nullptr;
        awake[number / 64] &= ~Bit(number);
        ++gone;
    }
}

void AwakePieces::WakeAll() {
    for (const Chip* chip : pieces) {
        if (chip) {
            Wake(chip->awakeNumber);
        }
    }
}

void AwakePieces::CloseGaps() {
    constexpr std::size_t Many = 256;
    if (gone < Many) {
        return;
    }
    const AwakePieces before = std::exchange(*this, {});
    for (Chip* chip : before.pieces) {
        if (chip) {
            const int number = chip->awakeNumber;
            const bool sleeps = (before.awake[number / 64] & Bit(number)) == 0;
            Add(*chip);
            if (sleeps) {
                awake[chip->awakeNumber / 64] &= ~Bit(chip->awakeNumber);
            }
        }
    }
}

}  // namespace match3
