#include "match3/pieces/ColorBox.h"

#include <algorithm>

#include "engine/base/Format.h"
#include "match3/board/BoardArt.h"
#include "match3/board/Constants.h"
#include "match3/board/CreationStep.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/pieces/ChipCreator.h"
#include "match3/pieces/KnownPiece.h"

namespace match3 {

FIELDS(ColorBox, bodies, lids)

static const PieceLetter colorBoxLetter(
    "X", "ColorBox", "painted box",
    [](CellData& cell, int colour) {
        cell.fruit = static_cast<int>(ChipType::NoChip);
        cell.colorBoxTarget = colour;
    },
    [](const Chip& chip) { return static_cast<const ColorBox&>(chip).TargetColor(); });

static const KnownPiece colourBox({.name = "ColorBox", .wanted = {ChipType::ColorBox}});

static void PlaceColorBox(Slot& slot, const CellData& cell) {
    if (cell.colorBoxTarget >= 0) {
        BoxChip::Place(Constants::COLOR_BOX, slot, cell);
    }
}
static const CreationStep generateColorBox(Creation::GenerateColorBox, PlaceColorBox);

void ColorBox::Initialize(const CellData* cell) {
    constexpr int LevelOfDrawn = 2;
    _targetColor = cell ? cell->colorBoxTarget : ChipCreator::GetRandomColour();
    SetPower(cell ? cell->colorBoxLevel : LevelOfDrawn);
}

void ColorBox::SetSkin(int index) {
    const int known = static_cast<int>(bodies.size());
    BoardArt::ShowLevel(*this, bodies, std::clamp(_targetColor + 1, 1, known));
    BoardArt::ShowLevel(*this, lids, index, "art/lid");
}

bool ColorBox::DoMatchNear(int nearId) {
    return nearId == _targetColor && BoxChip::DoMatchNear(nearId);
}

ColorBox::Goal ColorBox::GetGoal() const {
    return {ChipType::ColorBox,
            engine::Format("{0}{1}", Constants::COLOR_BOX_COLLECT_EFFECT_PREFIX, _targetColor)};
}

}  // namespace match3
