#include "match3/pieces/ColorBall.h"

#include "engine/base/Format.h"
#include "match3/board/BoardArt.h"
#include "match3/board/Constants.h"
#include "match3/board/Show.h"
#include "match3/levels/BoardLetters.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/KnownPiece.h"
#include "match3/pieces/SpriteResources.h"

namespace match3 {

FIELDS(ColorBall)

static const KnownPiece ball({.name = "ColorBall", .inCells = {ChipType::ColorBall}});
static const PieceLetter ballLetter(
    "O", "ColorBall", "beach ball",
    [](CellData& cell, int colour) {
        cell.id = static_cast<int>(ChipType::ColorBall);
        cell.colorBallColor = colour;
    },
    [](const Chip& chip) { return static_cast<const ColorBall&>(chip).targetReactionColor; });

void ColorBall::Initialize(const CellData* cell) {
    targetReactionColor = cell ? cell->colorBallColor : -1;
    BoardArt::Show(*this, SpriteListResource::Get("ColorBallResource", targetReactionColor));
}

bool ColorBall::Collect() {
    if (_destroyed) {
        return false;
    }
    _destroyed = true;
    Leave().Start();
    return true;
}

engine::Routine ColorBall::Leave() {
    BusyHold busy = SessionAssistant::matching.Take("ball");
    std::string flight =
        engine::Format("{0}{1}", Constants::COLOR_BALL_COLLECT_EFFECT_PREFIX, targetReactionColor);
    if (!SessionAssistant::Collect(id, *this, flight)) {
        Show::Sound(Constants::CHIP_CRUSH_SOUND);
        co_await engine::Seconds(Show::Clip(*this, "Destroy"));
    }
    busy.Release();
    ParentRemove();
    Object().Destroy();
}

bool ColorBall::DoExplode(Interact::ExplosionInfo explosion) {
    return oncePerMove.Lets(explosion) && Collect();
}

bool ColorBall::DoMatchNear(int nearId) {
    return nearId == targetReactionColor && Collect();
}

}  // namespace match3
