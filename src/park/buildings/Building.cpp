#include "park/buildings/Building.h"

#include "engine/base/Format.h"
#include "engine/data/Fields.h"
#include "game/Purse.h"
#include "game/products/DTOProduct.h"
#include "park/buildings/BuildingGameObject.h"
#include "park/rating/RatingController.h"
#include "park/shop/ILooksScreen.h"

namespace park {

using analytics::AnalyticsConstants;
using game::DTOProduct;

NAMES(BuildingTransitionType, None, Progress, FreeCustomization, MakeCustomizable, FromCustomize,
      InCustomize, ToDefault)
NAMES(Building::State, Default, Progress, Building, WaitingForButton, Built, Customizeable)

// --- reading

static BuildingSkinOption ReadSkin(const std::string& building,
                                   const BuildingsSettings::StepData& step) {
    BuildingSkinOption skin;
    skin.BuildingId = building;
    skin.Name = step.name;
    skin.BackofficeId = step.backofficeId;
    skin.Price = step.customizationData.price;
    skin.Rating = step.customizationData.rating;
    skin.UISprite = step.customizationData.sprite;
    skin.status = step.status;
    return skin;
}

bool Building::ReadFromBuildingData(const BuildingsSettings::BuildingData& data) {
    SkinOptions.Clear();
    SkinProgress.Clear();
    for (const BuildingsSettings::StepData& step : data.steps) {
        BuildingSkinOption skin = ReadSkin(buildingName, step);
        if (step.stepType == BuildingsSettings::StepType::Default) {
            DefaultSkin = skin;
        } else if (step.stepType == BuildingsSettings::StepType::Progress) {
            SkinProgress.Add(step.name, skin);
        } else {
            SkinOptions.Add(step.name, skin);
        }
    }
    UpdateGameObjectSkin(DefaultSkin.Name, BuildingTransitionType::None);
    ForceSave = data.forceSave;
    return true;
}

void Building::SetGameObject(BuildingGameObject& object) {
    Object = &object;
    object.SetParent(this);
}

// --- how it stands

void Building::SetCurrentSkin(std::string name) {
    _lastSkin = _currentSkin.empty() ? DefaultSkin.Name : _currentSkin;
    _currentSkin = std::move(name);
}

BuildingSkinOption& Building::GetCurrentBuildingSkin() {
    bool isOnItsWay = IsBuilded() || InBuilding() || _currentState == State::Progress;
    if (auto* skin = isOnItsWay ? SkinProgress.Find(_currentSkin) : nullptr) {
        return *skin;
    }
    if (auto* skin = IsCustomizable() || InBuilding() ? SkinOptions.Find(_currentSkin) : nullptr) {
        return *skin;
    }
    return DefaultSkin;
}

BuildingSkinOption& Building::GetDefaultCustomizeSkin() {
    if (SkinOptions.Empty()) {
        throw std::logic_error(buildingName + " has no look to choose from");
    }
    return SkinOptions.begin()->second;
}

// --- on the way

void Building::StepProgress(const std::string& name, BuildingTransitionType type) {
    if (name == DefaultSkin.Name) {
        _currentState = State::Default;
        type = BuildingTransitionType::ToDefault;
    } else if (SkinProgress.Contains(name)) {
        _currentState = State::Built;
    } else {
        return;
    }
    SetCurrentSkin(name);
    UpdateGameObjectCurrentSkin(type);
}

void Building::StepCraftStage(const std::string& name) {
    UpdateGameObjectCraftStage(name);
}

void Building::StartTimedBuild(story::Quest* parent) {
    Parent = parent;
    _currentState = State::Building;
}

// The camera goes there only for who has just paid: it must not run away from under a finger.
void Building::BuildTimerTimeout(bool timerSkipped) {
    _currentState = State::WaitingForButton;
    UpdateGameObjectCurrentSkin(BuildingTransitionType::Progress);
    if (Object && timerSkipped) {
        Object->AimCamera();
    }
}

void Building::FinishTimedBuild() {
    _currentState = SkinOptions.Contains(_currentSkin) ? State::Customizeable : State::Built;
}

void Building::Restore(State state, const std::string& skin) {
    _currentState = state;
    SetCurrentSkin(skin);
}

bool Building::IsTimeOver() const {
    return Parent && Parent->TimerActive && Parent->TimedBuilding == buildingName &&
           _currentState != State::WaitingForButton && Parent->GetRemainingTime() == 0;
}

void Building::OnBuildingClick() {
    if (_currentState == State::WaitingForButton && Parent) {
        Parent->Complete();
    }
}

// --- choosing a look

void Building::ChangeCustomizeSkin(const std::string& skinName,
                                   BuildingTransitionType transitionType) {
    if (SkinOptions.Contains(skinName)) {
        SetCurrentSkin(skinName);
        UpdateGameObjectCurrentSkin(transitionType);
    }
}

void Building::ChangeToLastSkin() {
    MakeCustomizeable();
    ChangeCustomizeSkin(LastSkin(), BuildingTransitionType::None);
}

void Building::StartBuildingCustomize() {
    if (!IsCustomizable()) {
        return;
    }
    if (ILooksScreen* screen = ILooksScreen::Find()) {
        screen->OpenCustomizeBuildingWindow(*this, {}, ILooksScreen::Free::No);
    }
}

static DTOProduct SkinProduct(const BuildingSkinOption& option) {
    return DTOProduct::Of({option.BackofficeId, option.Name}, 1, 1)
        .At(AnalyticsConstants::GS_MOVEMENT_SOURCE_TYPE_LOCATION,
            AnalyticsConstants::GS_MOVEMENT_SOURCE_ID_LOCATION);
}

bool Building::BuyCustomiazation(BuildingSkinOption& option) {
    if (!IsCustomizable()) {
        return false;
    }
    game::Purse& purse = *game::Purse::Instance();
    if (option.Price < 0 || !purse.HasCurrencyAmount(option.Price, core::SoftCurrencyType::Coins)) {
        return false;
    }
    // First: spending saves, and a crash mustn't cost the coins alone.
    option.Purchased = true;
    RatingController::AddRating(option.Rating, RatingBalance::CUSTOMIZATION_ACTION_ID);
    purse.TrySpendCoins(option.Price);
    DTOProduct::Coins(option.Price)
        .At(AnalyticsConstants::GS_MOVEMENT_SOURCE_TYPE_LOCATION,
            AnalyticsConstants::GS_MOVEMENT_SOURCE_ID_LOCATION)
        .For(engine::Format("{0}_{1}", option.BuildingId, option.Name), "building")
        .Report(game::Moved::Spent);
    SkinProduct(option).Costing(option.Price).Report(game::Moved::Bought);
    return true;
}

void Building::GetFreeCustomization(BuildingSkinOption& option) {
    if (IsCustomizable()) {
        SkinProduct(option).Report(game::Moved::Restored);
        option.Purchased = true;
        ChangeCustomizeSkin(option.Name, BuildingTransitionType::FreeCustomization);
    }
}

bool Building::TryUpdateCustomization(const BuildingSkinOption& option) {
    if (!IsCustomizable() || !option.Purchased) {
        return false;
    }
    ChangeCustomizeSkin(option.Name, BuildingTransitionType::FreeCustomization);
    return true;
}

// --- the scene follows

void Building::UpdateGameObjectSkin(const std::string& skinName, BuildingTransitionType type) {
    if (Object && !skinName.empty()) {
        Object->UpdateSkin(skinName, type);
    }
}

void Building::ForceUpdateGameObjectSkin(const std::string& skinName, BuildingTransitionType type) {
    if (Object && !skinName.empty()) {
        Object->ForceUpdateSkin(skinName, type);
    }
}

void Building::UpdateGameObjectCurrentSkin(BuildingTransitionType type) {
    UpdateGameObjectSkin(GetCurrentBuildingSkin().Name, type);
}

void Building::ForceUpdateGameObjectCurrentSkin(BuildingTransitionType type) {
    ForceUpdateGameObjectSkin(GetCurrentBuildingSkin().Name, type);
}

void Building::UpdateGameObjectCraftStage(const std::string& stageName) {
    if (Object && !stageName.empty()) {
        Object->UpdateCraft(stageName);
    }
}

}  // namespace park
