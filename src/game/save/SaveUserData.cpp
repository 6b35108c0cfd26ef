#include "game/save/SaveUserData.h"

#include "engine/data/RecordJson.h"

namespace game {

FIELDS(SaveUserData, progressData, questData, buildingData, businessData, characterData, areaData,
       adsData, requestData, userData, iapData, adjustData, fueData, abData, abEventData, shopData,
       trainingData, eventData, dailyBonusData, scenesData, customData, referralsData, puzzleData,
       dynamicDifficultyData)

std::shared_ptr<SaveUserData> SaveUserData::MakeNew() {
    auto save = std::make_shared<SaveUserData>();
    save->progressData.InitCurrency();
    return save;
}

std::shared_ptr<SaveUserData> SaveUserData::Read(const engine::Json& json) {
    if (!json.IsObject()) {
        return nullptr;
    }
    auto save = std::make_shared<SaveUserData>();
    engine::ReadRecord(*save, json);
    return save;
}

std::string SaveUserData::ToString() {
    return engine::WriteRecord(*this);
}

// The others are kept up to date by their owners.
void SaveUserData::EachPart(void (core::BaseData::*call)()) {
    auto callAll = [call](auto&... parts) { ((parts.*call)(), ...); };
    callAll(progressData, questData);
    game::SceneData scene = SceneData();
    callAll(scene.bd, scene.cd, businessData, areaData, requestData, userData, iapData, adsData,
            adjustData, fueData, abData, shopData, trainingData, eventData, dailyBonusData,
            customData, referralsData, puzzleData);
}

}  // namespace game
