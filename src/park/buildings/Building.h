#pragma once

#include <string>

#include "core/util/OrderedMap.h"
#include "park/buildings/BuildingSkinOption.h"
#include "park/buildings/BuildingTransitionType.h"
#include "park/buildings/BuildingsSettings.h"
#include "story/quests/Quest.h"

namespace park {

class BuildingGameObject;

// A building of the park as the story knows it: how far it is restored, and which look it wears. It
// is there before its scene is, and goes on without one.
class Building : public engine::Referable {
public:
    enum class State {
        Default,           // a ruin
        Progress,          // nothing leads here; shown like Built
        Building,          // it takes its time, for the quest `Parent`
        WaitingForButton,  // that is over: a tap ends the quest
        Built,             // it wears a look of the way
        Customizeable      // it is new, and the player has chosen how
    };

    explicit Building(std::string name) : buildingName(std::move(name)) {}

    const std::string buildingName;
    engine::Ref<BuildingGameObject> Object;  // what stands for it in the scene
    core::OrderedMap<std::string, BuildingSkinOption> SkinOptions;   // to choose from
    core::OrderedMap<std::string, BuildingSkinOption> SkinProgress;  // on the way there
    BuildingSkinOption DefaultSkin;
    engine::Ref<story::Quest> Parent;  // for which it takes, or took, its time
    bool ForceSave = false;

    bool ReadFromBuildingData(const BuildingsSettings::BuildingData& data);
    void SetGameObject(BuildingGameObject& object);

    // --- how it stands

    State CurrentState() const { return _currentState; }
    const std::string& CurrentSkin() const { return _currentSkin; }
    void SetCurrentSkin(std::string name);
    const std::string& LastSkin() const { return _lastSkin; }  // before the last SetCurrentSkin()

    bool IsDefaultState() const { return _currentState == State::Default; }
    bool InBuilding() const {
        return _currentState == State::Building || _currentState == State::WaitingForButton;
    }
    bool IsBuilded() const { return _currentState == State::Built; }
    bool IsCustomizable() const { return _currentState == State::Customizeable; }
    BuildingSkinOption& GetCurrentBuildingSkin();
    BuildingSkinOption& GetDefaultCustomizeSkin();  // the first to choose from

    // --- on the way. A name that it doesn't have changes nothing.

    void StepProgress(const std::string& name, BuildingTransitionType type);
    void StepCraftStage(const std::string& name);
    void StartTimedBuild(story::Quest* parent);
    void BuildTimerTimeout(bool timerSkipped);
    void FinishTimedBuild();
    void Build() { _currentState = State::Built; }
    void MakeCustomizeable() { _currentState = State::Customizeable; }
    void Restore(State state, const std::string& skin);  // as it was saved
    bool IsTimeOver() const;  // its quest's time is, and nobody has told it

    void OnBuildingClick();

    // --- choosing a look

    void ChangeCustomizeSkin(const std::string& skinName, BuildingTransitionType transitionType);
    void ChangeToLastSkin();
    void StartBuildingCustomize();
    // Doesn't show it. False when it can't be had now.
    bool BuyCustomiazation(BuildingSkinOption& option);
    void GetFreeCustomization(BuildingSkinOption& option);
    // Shows one that the player owns.
    bool TryUpdateCustomization(const BuildingSkinOption& option);

    // --- the scene follows, at once where it says Force

    void UpdateGameObjectSkin(const std::string& skinName, BuildingTransitionType type);
    void ForceUpdateGameObjectSkin(const std::string& skinName, BuildingTransitionType type);
    void UpdateGameObjectCurrentSkin(BuildingTransitionType type);
    void ForceUpdateGameObjectCurrentSkin(BuildingTransitionType type);
    void UpdateGameObjectCraftStage(const std::string& stageName);

private:
    State _currentState = State::Default;
    std::string _currentSkin;
    std::string _lastSkin;
};

}  // namespace park
