#include <cmath>

#include "engine/base/Format.h"
#include "engine/script/Script.h"
#include "park/camera/CameraController.h"

namespace tools {

// "0 206 540": where it stands over the drawing, and half of the height that it shows.
static const engine::ScriptValue camera("camera", [] {
    const auto* controller = park::CameraController::Instance();
    if (!controller) {
        throw engine::ScriptError("there is no park");
    }
    engine::Vec2 place = controller->Place();
    return engine::Format("{0} {1} {2}", std::lround(place.x), std::lround(place.y),
                          std::lround(controller->MainCamera().halfHeight));
});

}  // namespace tools
