/*
 * Searches the board for one move to show and makes its pieces flash. The constructor lines up a
 * marker for each kind of move, the weakest first; GetHint asks them from the back, each over the
 * whole board, and returns the first hint that isn't empty. The caller then starts the flashing
 * with Do and ends it with Undo.
 */
#include "match3/moves/HintAnalyzer.h"

#include <ranges>

#include "match3/board/FieldAssistant.h"
#include "match3/moves/HintMapper.h"
#include "match3/moves/PowerupMarkers.h"

namespace match3 {

Hint::Hint(const std::vector<Chip*>& chips) : chips(chips.begin(), chips.end()) {}

// All pieces must still be there when this is called. Undo tests them, since a piece may be
// destroyed while it flashes.
void Hint::Do() const {
    for (const engine::Ref<Chip>& chip : chips) {
        chip->Flashing();
    }
}

void Hint::Undo() {
    for (const engine::Ref<Chip>& chip : chips) {
        if (chip) {
            chip->StopFlashing();
        }
    }
    chips.clear();
}

static HintAnalyzer::Marker ShapeMarker(HintMapper::Family family) {
    // The shapes are held by reference, which outlives this call because MarkersOf returns a
    // static list.
    return [&shapes = HintMapper::MarkersOf(family)](int x, int y, const Board& field) {
        for (const ChipMapMarker& shape : shapes) {
            if (shape.Match(x, y, field)) {
                return Hint(shape.GetChips(x, y, field));
            }
        }
        return Hint();
    };
}

static HintAnalyzer::Marker PowerupMarker(Chip::PowerupType type) {
    return [type](int x, int y, const Board& field) {
        Chip* chip = FindPowerup(x, y, field, type);
        return chip ? Hint({chip}) : Hint();
    };
}

static Hint TwoBombs(int x, int y, const Board& field) {
    Chip* bomb = FindPowerup(x, y, field, Chip::PowerupType::Bomb);
    auto isBomb = [](const Chip& one) { return one.powerup == Chip::PowerupType::Bomb; };
    Chip* other = bomb ? FindNeighbourFor(*bomb, isBomb) : nullptr;
    return other ? Hint({bomb, other}) : Hint();
}

static Hint Rainbow(int x, int y, const Board& field) {
    // The hint holds the piece in the asked cell, not the rainbow beside it.
    return FindPieceBesideRainbow(x, y, field) ? Hint({field.GetChip(x, y)}) : Hint();
}

static Hint TwoRainbows(int x, int y, const Board& field) {
    Chip* other = FindRainbowBesideRainbow(x, y, field);
    return other ? Hint({field.GetChip(x, y), other}) : Hint();
}

HintAnalyzer::HintAnalyzer() {
    using enum HintMapper::Family;
    // The order is the ranking: a family further right wins over those before it, and the
    // power-ups added below win over all shapes.
    for (HintMapper::Family family : {MiniCross, ThreeLine, FourLine, Square4, MiniT, FiveAngle,
                                      FiveLine, SixAngle, SevenAngle}) {
        AddMarker(ShapeMarker(family));
    }
    AddMarker(PowerupMarker(Chip::PowerupType::Bomb));
    AddMarker(PowerupMarker(Chip::PowerupType::SwapRocket));
    AddMarker(TwoBombs);
    AddMarker(Rainbow);
    AddMarker(TwoRainbows);
}

// Of one kind the leftmost counts, then the lowest.
Hint HintAnalyzer::GetHint(const Board& field) const {
    // The kind is the outermost loop, so a better move anywhere wins over a weaker one in an
    // earlier cell: a FiveLine at x = 5 is found before a ThreeLine at x = 0.
    for (const Marker& marker : std::views::reverse(markers)) {
        for (int x = 0; x < field.Width(); ++x) {
            for (int y = 0; y < field.Height(); ++y) {
                if (Hint hint = marker(x, y, field)) {
                    return hint;
                }
            }
        }
    }
    return {};
}

}  // namespace match3
