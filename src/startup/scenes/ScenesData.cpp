/*
 * Finds the building and character data of a scene by its name. An empty name means the default
 * scene, given to the constructor, and other names are looked up in sceneDatas.
 */
#include "startup/scenes/ScenesData.h"

#include <algorithm>

#include "game/save/ProgressData.h"

namespace startup {

FIELDS(ScenesData::SavedScene, n, bd, cd)
FIELDS(ScenesData, sceneDatas)

ScenesData::ScenesData(const game::ProgressData& progress, game::BuildingData& buildings,
                       park::CharacterData& characters)
    : progressData(progress), defaultScene{buildings, characters} {}

SceneData ScenesData::GetCurrentSceneData() {
    if (std::optional<SceneData> there = GetSceneData(progressData.s)) {
        return *there;
    }
    SavedScene& entered = sceneDatas.emplace_back();
    // The name must be set, or the next call would find nothing and add another entry.
    entered.n = progressData.s;
    return {entered.bd, entered.cd};
}

std::optional<SceneData> ScenesData::GetSceneData(std::string_view name) {
    if (name.empty()) {
        return defaultScene;
    }
    auto scene = std::ranges::find(sceneDatas, name, &SavedScene::n);
    return scene == sceneDatas.end() ? std::nullopt
                                     : std::optional(SceneData{scene->bd, scene->cd});
}

// Searches sceneDatas only, without the special case that GetSceneData makes for an empty name.
bool ScenesData::HasScene(std::string_view name) const {
    return std::ranges::find(sceneDatas, name, &SavedScene::n) != sceneDatas.end();
}

}  // namespace startup
