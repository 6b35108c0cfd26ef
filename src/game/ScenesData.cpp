/*
 * Finds the buildings and characters of a park scene and hands them out by reference, so a change
 * goes straight into the stored data. An empty name leads to the default scene, another name to a
 * list that grows when the current scene isn't in it yet.
 */
#include "game/ScenesData.h"

#include "engine/base/FindIn.h"
#include "game/save/ProgressData.h"

namespace game {

FIELDS(ScenesData::SavedScene, n, bd, cd)
FIELDS(ScenesData, sceneDatas)

ScenesData::ScenesData(const game::ProgressData& progress, game::BuildingData& buildings,
                       park::CharacterData& characters)
    : progressData(progress), defaultScene{buildings, characters} {}

SceneData ScenesData::GetCurrentSceneData() {
    if (std::optional<SceneData> there = GetSceneData(progressData.s)) {
        return *there;
    }
    // A growing list may move its elements, so a SceneData taken earlier from another saved scene
    // mustn't be used after this.
    SavedScene& entered = sceneDatas.emplace_back();
    entered.n = progressData.s;
    return {entered.bd, entered.cd};
}

std::optional<SceneData> ScenesData::GetSceneData(std::string_view name) {
    if (name.empty()) {
        return defaultScene;
    }
    SavedScene* scene = engine::FindIn(sceneDatas, name, &SavedScene::n);
    return scene ? std::optional(SceneData{scene->bd, scene->cd}) : std::nullopt;
}

bool ScenesData::HasScene(std::string_view name) const {
    return engine::FindIn(sceneDatas, name, &SavedScene::n) != nullptr;
}

}  // namespace game
