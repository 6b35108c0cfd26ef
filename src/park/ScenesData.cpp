#include "park/ScenesData.h"

#include "engine/base/FindIn.h"
#include "game/save/ProgressData.h"
#include "game/save/SaveUserData.h"

namespace park {

FIELDS(ScenesData::SavedScene, n, bd, cd)
FIELDS(ScenesData, sceneDatas)

static const game::SavePart<ScenesData> scenesData("scenesData");

SceneData ScenesData::GetCurrentSceneData() {
    const std::string& name = save.progressData.s;
    if (std::optional<SceneData> there = GetSceneData(name)) {
        return *there;
    }
    SavedScene& entered = sceneDatas.emplace_back();
    entered.n = name;
    return {entered.bd, entered.cd};
}

std::optional<SceneData> ScenesData::GetSceneData(std::string_view name) {
    if (name.empty()) {
        return SceneData{save.Get<BuildingData>(), save.Get<CharacterData>()};
    }
    SavedScene* scene = engine::FindIn(sceneDatas, name, &SavedScene::n);
    return scene ? std::optional(SceneData{scene->bd, scene->cd}) : std::nullopt;
}

bool ScenesData::HasScene(std::string_view name) const {
    return engine::FindIn(sceneDatas, name, &SavedScene::n) != nullptr;
}

// The default scene's are called by the save.
void ScenesData::Update() {
    if (!save.progressData.s.empty()) {
        SceneData there = GetCurrentSceneData();
        there.bd.Update();
        there.cd.Update();
    }
}

void ScenesData::Apply() {
    if (!save.progressData.s.empty()) {
        SceneData there = GetCurrentSceneData();
        there.bd.Apply();
        there.cd.Apply();
    }
}

}  // namespace park
