#include <cmath>
#include <set>

#include "engine/base/Format.h"
#include "engine/base/Json.h"
#include "engine/script/Script.h"
#include "game/save/SaveUserData.h"
#include "game/save/StorageController.h"
#include "park/camera/CameraController.h"

namespace tools {

using engine::Json;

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

// Times, where people happen to stand and what they wear, and which pieces of the day's picture
// were drawn.
static bool IsPassing(const std::string& name) {
    static const std::set<std::string> others{"Position",   "r",   "skin", "cameraPosition",
                                              "puzzleData", "MST", "did",  "syncValue"};
    return others.contains(name) || name.find("Time") != name.npos;
}

static Json WithoutPassing(const Json& value) {
    Json kept = value;
    if (value.IsObject()) {
        kept = Json::Object();
        for (const auto& [name, inner] : value.GetMembers()) {
            if (!IsPassing(name)) {
                kept.Set(name, WithoutPassing(inner));
            }
        }
    } else if (value.IsList()) {
        kept = Json::List();
        for (const Json& item : value.GetItems()) {
            kept.Add(WithoutPassing(item));
        }
    }
    return kept;
}

// What scenes leave behind: all that a save keeps but for what passes by itself.
static const engine::ScriptValue traces("traces", [] {
    game::SaveUserData& save = *game::StorageController::Instance()->data;
    save.Update();
    return WithoutPassing(Json::Parse(save.ToString()).value_or(Json())).Write();
});

}  // namespace tools
