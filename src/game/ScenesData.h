#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "game/save/KeptData.h"
#include "park/characters/CharacterData.h"

namespace game {
class ProgressData;
}  // namespace game

namespace game {

// The buildings and characters of one park scene, wherever the save keeps them.
struct SceneData {
    game::BuildingData& bd;
    park::CharacterData& cd;
};

// What the save keeps of each park scene but the default one, which has its parts in the save
// itself.
class ScenesData : public core::BaseData {
    REFLECTED(core::BaseData)

    struct SavedScene {
        REFLECTED()
        std::string n;  // its name
        game::BuildingData bd;
        park::CharacterData cd;
    };

    ScenesData(const game::ProgressData& progress, game::BuildingData& buildings,
               park::CharacterData& characters);

    std::vector<SavedScene> sceneDatas;  // in the order in which they were first entered

    // An empty name is the default scene's.
    SceneData GetCurrentSceneData();
    std::optional<SceneData> GetSceneData(std::string_view name);

    bool HasScene(std::string_view name) const;
    int AdditionalScenesCount() const { return static_cast<int>(sceneDatas.size()); }

private:
    const game::ProgressData& progressData;
    SceneData defaultScene;
};

}  // namespace game
