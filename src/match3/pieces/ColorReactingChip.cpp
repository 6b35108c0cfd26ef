#include "match3/pieces/ColorReactingChip.h"

#include "engine/base/Format.h"
#include "match3/board/BoardArt.h"
#include "match3/board/Constants.h"
#include "match3/board/Show.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/SpriteResources.h"

namespace match3 {

FIELDS(ColorReactingChip)

void ColorReactingChip::TakeColour(int colour, std::string_view pictures) {
    targetReactionColor = colour;
    BoardArt::Show(*this, SpriteListResource::Get(pictures, colour));
}

bool ColorReactingChip::Collect() {
    if (_destroyed) {
        return false;
    }
    _destroyed = true;
    Leave().Start();
    return true;
}

engine::Routine ColorReactingChip::Leave() {
    BusyHold busy = SessionAssistant::matching.Take("piece of a colour");
    std::string flight = engine::Format("{0}{1}", FlightPrefix(), targetReactionColor);
    if (!SessionAssistant::Collect(id, *this, flight)) {
        Show::Sound(Constants::CHIP_CRUSH_SOUND);
        co_await engine::Seconds(Show::Clip(*this, "Destroy"));
    }
    busy.Release();
    ParentRemove();
    Object().Destroy();
}

bool ColorReactingChip::DoExplode(Interact::ExplosionInfo explosion) {
    return oncePerMove.Lets(explosion) && Collect();
}

bool ColorReactingChip::DoMatchNear(int nearId) {
    return nearId == targetReactionColor && Collect();
}

}  // namespace match3
