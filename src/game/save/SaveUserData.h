#pragma once

#include <memory>
#include <string>

#include "game/ScenesData.h"
#include "game/save/AreaData.h"
#include "game/save/CustomData.h"
#include "game/save/KeptData.h"
#include "game/save/ProgressData.h"
#include "game/save/UserData.h"
#include "game/settings/ABTestData.h"
#include "game/settings/ABTestEventData.h"
#include "park/characters/CharacterData.h"
#include "settings/levels/DynamicDifficultyData.h"

namespace game {

// Everything that a player has and has done. Each part takes in the state of its feature before the
// save is written, and brings the feature back to it after it was read.
class SaveUserData {
    REFLECTED()

    SaveUserData() = default;
    SaveUserData(const SaveUserData&) = delete;  // the parts of the park scenes know each other

    // Of a player who begins.
    static std::shared_ptr<SaveUserData> MakeNew();
    // Null for a document that is no save.
    static std::shared_ptr<SaveUserData> Read(const engine::Json& json);
    std::string ToString();

    void Update() { EachPart(&core::BaseData::Update); }
    void Apply() { EachPart(&core::BaseData::Apply); }

    // Of the park scene that the player is in.
    game::SceneData SceneData() { return scenesData.GetCurrentSceneData(); }

    ProgressData progressData;
    QuestData questData;
    BuildingData buildingData;  // of the default scene, like characterData: use SceneData()
    BusinessData businessData;
    park::CharacterData characterData;
    AreaData areaData;
    AdvertisementData adsData;
    RequestData requestData;
    UserData userData;
    IAPData iapData;
    TrackerData adjustData;
    FUEData fueData;
    ABTestData abData;
    ABTestEventData abEventData;
    ShopData shopData;
    TrainingData trainingData;
    EventData eventData;
    DailyBonusData dailyBonusData;
    game::ScenesData scenesData{progressData, buildingData, characterData};
    CustomData customData;
    ReferralsData referralsData;
    PuzzleData puzzleData;
    settings::DynamicDifficultyData dynamicDifficultyData;

private:
    void EachPart(void (core::BaseData::*call)());
};

}  // namespace game
