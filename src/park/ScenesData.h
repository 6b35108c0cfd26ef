#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "park/buildings/BuildingData.h"
#include "park/characters/CharacterData.h"

namespace game {
class SaveUserData;
}  // namespace game

namespace park {

// The buildings and characters of one park scene, wherever the save keeps them.
struct SceneData {
    BuildingData& bd;
    CharacterData& cd;
};

// What the save keeps of each park scene but the default one, which has its parts in the save
// itself.
class ScenesData : public core::BaseData {
    REFLECTED(core::BaseData)

    struct SavedScene {
        REFLECTED()
        std::string n;  // its name
        BuildingData bd;
        CharacterData cd;
    };

    explicit ScenesData(game::SaveUserData& save) : save(save) {}

    std::vector<SavedScene> sceneDatas;  // in the order in which they were first entered

    // An empty name is the default scene's.
    SceneData GetCurrentSceneData();
    std::optional<SceneData> GetSceneData(std::string_view name);

    bool HasScene(std::string_view name) const;
    int AdditionalScenesCount() const { return static_cast<int>(sceneDatas.size()); }

    void Update() override;
    void Apply() override;

private:
    game::SaveUserData& save;
};

}  // namespace park
