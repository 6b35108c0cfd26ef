#include <cmath>

#include "engine/base/Format.h"
#include "engine/script/Script.h"
#include "park/buildings/LocationController.h"
#include "park/camera/CameraController.h"
#include "park/characters/Characters.h"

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

// "gate work, fountain before, ..., with Nora Kasimir": what scenes leave behind.
static const engine::ScriptValue traces("traces", [] {
    std::string all;
    for (auto& [name, building] : park::LocationController::Instance()->GetBuildings()) {
        all += engine::Format("{0} {1}, ", name, building->GetCurrentBuildingSkin().Name);
    }
    all += "with";
    for (const char* name :
         {"Nora", "Kasimir", "Emil", "Odile", "Paula", "Sami", "Imani", "Lotte"}) {
        if (park::Characters::GetCharacterByName(name)) {
            all += engine::Format(" {0}", name);
        }
    }
    return all;
});

}  // namespace tools
