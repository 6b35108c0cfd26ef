#pragma once

#include "core/localization/Language.h"
#include "events/pets/Match3LogicConsumableHelperPart.h"
#include "events/pets/PetsShopPopup.h"
#include "events/windows/UISpecialEventPopup.h"

namespace events {

// Beside the goals of a level: who comes along? One helper is shown at a time, and whoever isn't
// there yet can be had in the shop.
class PetsEventPopup : public UISpecialEventPopup {
    REFLECTED(UISpecialEventPopup)
    static constexpr const char* File = "PetsEventPopup";

    // In the order of the event's helpers.
    struct HelperOptionView {
        REFLECTED()
        engine::Refs<engine::SceneObject> ActiveObjects;   // while it is shown
        engine::Refs<engine::SceneObject> InativeObjects;  // while another one is
    };

    std::vector<HelperOptionView> _optionViews;
    engine::Ref<engine::Label> _helperCount;
    engine::Ref<engine::SceneObject> _helperCounterObject;
    engine::Ref<engine::SceneObject> _outOfHelpersMarkObject;
    engine::Ref<engine::SceneObject> _selectedHelperCheckmark;
    std::vector<std::string> _ignoreEvents;  // while one of these runs, nobody comes along
    core::KeySheetPair _eventUnavailableText;

    void OpenWindow() override;
    void SwitchRight() { Switch(1); }
    void SwitchLeft() { Switch(-1); }
    void OnSelectButtonClick();
    void OpenShop();

protected:
    void InitElements() override;
    void WhenOver() override;  // nobody pays for who doesn't come any more

private:
    using Helper = Match3LogicConsumableHelperPart;
    Helper& Displayed() const { return *_helperParts[_displayedIndex]; }
    void Switch(int by);
    void SetActiveView();
    void SetCounter();
    void Select(Helper* chosen);
    void SelectDisplayed();
    bool CheckPassEventCollisions() const;
    void NotifyPetsUnavailable() const;
    void ShowLesson();

    std::vector<engine::Ref<Helper>> _helperParts;
    int _displayedIndex = 0;
};

}  // namespace events
