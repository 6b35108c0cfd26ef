#include "match3/covers/LizardHole.h"

#include "match3/board/Constants.h"
#include "match3/board/CreationStep.h"
#include "match3/covers/LayOn.h"
#include "match3/levels/BoardLetters.h"

namespace match3 {

FIELDS(LizardHole, color)
FIELDS(ExtraLizardHole)

// Behind a sign 1 means lizards of any colour, 2 those of the first one.
constexpr int FirstColour = 2;

template <class Hole>
static int Describe(const Slot& slot) {
    const LizardHole* hole = slot.Get<LizardHole>();
    return hole && &hole->GetType() == &Hole::StaticType() ? hole->color + FirstColour : 0;
}

static const LayerSign holeSign(
    '{', "hole from which lizards of any colour come; 2 orange ones, 3 red ones and so on",
    [](CellData& cell, int colour) {
        cell.lizardBirth = true;
        cell.lizardColor = colour - FirstColour;
    },
    Describe<LizardHole>);
static const LayerSign extraHoleSign(
    '}', "the same, for when all other holes are blocked",
    [](CellData& cell, int colour) {
        cell.lizardExtBirth = true;
        cell.lizardColor = colour - FirstColour;
    },
    Describe<ExtraLizardHole>);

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
