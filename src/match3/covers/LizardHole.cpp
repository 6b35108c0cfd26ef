#include "match3/covers/LizardHole.h"

#include "match3/board/Constants.h"
#include "match3/board/CreationStep.h"
#include "match3/covers/LayOn.h"
#include "match3/levels/files/BoardLetters.h"

namespace match3 {

FIELDS(LizardHole, color)
FIELDS(ExtraLizardHole)

// Behind its sign 1 means lizards of any colour, 2 those of the first one, and so on; 10 more an
// extra hole.
constexpr int FirstColour = 2;
constexpr int Extra = 10;

static const LayerSign holeSign(
    '\'',
    "hole from which lizards come: 1 of any colour, 2 orange, 3 red...; 11 and so on: an extra one",
    [](CellData& cell, int kind) {
        (kind > Extra ? cell.lizardExtBirth : cell.lizardBirth) = true;
        cell.lizardColor = kind % Extra - FirstColour;
    },
    [](const CellData& cell) {
        const int kind = cell.lizardColor + FirstColour;
        return cell.lizardExtBirth ? kind + Extra : cell.lizardBirth ? kind : 0;
    },
    [](const Slot& slot) {
        const LizardHole* hole = slot.Get<LizardHole>();
        const int extra = dynamic_cast<const ExtraLizardHole*>(hole) ? Extra : 0;
        return hole ? hole->color + FirstColour + extra : 0;
    });

template <class Hole>
static void LayHole(Slot& slot, std::string_view name, int colour) {
    if (Hole* hole = LayOn<Hole>(slot, name)) {
        hole->color = colour;
        hole->Initialize();
    }
}

static void PlaceHoles(Slot& slot, const CellData& cell) {
    if (cell.lizardBirth) {
        LayHole<LizardHole>(slot, Constants::LIZARD_HOLE, cell.lizardColor);
    }
    if (cell.lizardExtBirth) {
        LayHole<ExtraLizardHole>(slot, Constants::EXTRA_LIZARD_HOLE, cell.lizardColor);
    }
}
static const CreationStep generateLizards(Creation::GenerateLizards, PlaceHoles);

}  // namespace match3
