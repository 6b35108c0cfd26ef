#include "match3/pieces/CompassChip.h"

#include <algorithm>

#include "engine/motion/Tween.h"
#include "match3/board/BoardArt.h"
#include "match3/board/Constants.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/moves/AfterMove.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/KnownPiece.h"

namespace match3 {

FIELDS(CompassChip, layers)

static const KnownPiece compass({.name = "CompassChip", .inCells = {ChipType::Compass}});
static const PieceLetter compassLetter("Co", "CompassChip", "compass", [](CellData& cell) {
    cell.id = static_cast<int>(ChipType::Compass);
    cell.fruitLevel = 1;
});
static const LayerSign arrow('!', "where a compass points: 1 down, 2 left, 3 up, else right",
                             &CellData::fruitAdditional, [](const Slot& slot) {
                                 auto* chip = dynamic_cast<const CompassChip*>(slot.GetChip());
                                 return chip ? chip->Receiver() : 0;
                             });

constexpr int Sides = 4;

static float AngleOf(int receiver) {
    return static_cast<float>(-90 * receiver);  // it turns clockwise, from the right on
}

void CompassChip::Initialize(const CellData* cell) {
    constexpr int MostLayers = 2;
    _power = std::clamp(cell ? cell->fruitLevel : 1, 1, MostLayers);
    _receiver = cell ? std::clamp(cell->fruitAdditional, 0, Sides - 1) : 0;
    BoardArt::ShowLevel(*this, layers, _power);
    BoardArt::Turn(*this, AngleOf(_receiver), "art/arrow");
    AfterMove::Always(*this, Turn::SetOff, Moves::Each, &CompassChip::ChangeDirection);
}

engine::Routine CompassChip::ChangeDirection() {
    constexpr float SecondsToTurn = 0.5f;
    _receiver = (_receiver + 1) % Sides;
    if (engine::SceneObject* picture = Object().Child("art/arrow")) {
        engine::Tween::Turn(picture, {0, 0, AngleOf(_receiver)}, SecondsToTurn);
    }
    co_return;
}

void CompassChip::TryRemove() {
    if (!SessionAssistant::IsPlaying() || IsDestroing()) {
        return;
    }
    Show::Sound(Constants::BLOCK_CRUSH_SOUND);
    Show::Effect(Constants::COMPASS_CRUSH_EFFECT, Object().WorldPosition());
    --_power;
    if (_power > 0) {
        Show::Clip(*this, "attack");
        BoardArt::ShowLevel(*this, layers, _power);
        return;
    }
    SessionAssistant::Collect(ChipType::Compass, *this, Constants::COMPASS_COLLECT_EFFECT);
    HideChip();
}

bool CompassChip::DoExplode(Interact::ExplosionInfo explosion) {
    if (!IsDestroing() && oncePerMove.Lets(explosion)) {
        TryRemove();
    }
    return true;
}

bool CompassChip::DoMatchNear(int) {
    if (GetSlot() && GetSlot()->matchSide == _receiver) {
        TryRemove();
    }
    return true;
}

}  // namespace match3
