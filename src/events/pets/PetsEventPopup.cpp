/*
 * Lets the player turn through the event's helpers and take at most one of them into the level.
 * InitElements collects the helpers, and OpenWindow starts at the first with nobody chosen. The
 * choice isn't kept here but in the helpers themselves, where StartSession finds it. This popup
 * changes it through Select alone, which sets every helper and then redraws the counter. Buying
 * goes through PetsShopPopup, whose callback leads back to SelectDisplayed.
 */
#include "events/pets/PetsEventPopup.h"

#include "core/util/UIConstants.h"
#include "engine/base/Log.h"
#include "events/CompositeEventItem.h"
#include "events/EventController.h"
#include "events/pets/HelperFUEPart.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "ui/toolkit/IfThere.h"
#include "ui/windows/UIComingSoonPopup.h"
#include "ui/windows/UIMainController.h"

namespace events {

FIELDS(PetsEventPopup::HelperOptionView, ActiveObjects, InativeObjects)
FIELDS(PetsEventPopup, _optionViews, _helperCount, _helperCounterObject, _outOfHelpersMarkObject,
       _selectedHelperCheckmark, _ignoreEvents, _eventUnavailableText)
METHODS(PetsEventPopup, SwitchRight, SwitchLeft, OnSelectButtonClick)

void PetsEventPopup::InitElements() {
    UISpecialEventPopup::InitElements();
    _helperParts.clear();
    for (Helper* helper : Item()->GetParts<Helper>()) {
        _helperParts.emplace_back(helper);
    }
    // Views and helpers belong together by index, so a difference leaves somebody without a view
    // or a view without a helper.
    if (_helperParts.size() != _optionViews.size()) {
        engine::Log::Error("Model options count ({0}) and view options count are equal ({1}).",
                           _helperParts.size(), _optionViews.size());
    }
}

// Each level is asked for anew.
void PetsEventPopup::OpenWindow() {
    // Displayed() and Switch() count on at least one helper: one indexes the list, the other
    // divides by its size.
    if (_helperParts.empty()) {
        return;  // nobody can come along
    }
    UISpecialEventPopup::OpenWindow();
    _displayedIndex = 0;
    SetActiveView();
    Select(nullptr);
    ShowLesson();
}

void PetsEventPopup::ShowLesson() {
    auto* lessons = Item()->GetPart<HelperFUEPart>();
    const bool isBeforeLevel =
        ParentWindow && ParentWindow->nameId.starts_with(core::UIConstants::WINDOW_TASK_FOR_LEVEL);
    // Lessons come only beside the task window of a level that isn't an event level, and only
    // while no ignored event is running. The lesson on switching has to wait until the first one
    // is completed.
    if (lessons && isBeforeLevel && CheckPassEventCollisions() &&
        match3::LevelLoadController::Match3Type != core::Match3Type::Event) {
        lessons->ShowFue(HelperFUEPart::IsFueCompleted(lessons->startFueName)
                             ? lessons->switchHelperFueName
                             : lessons->startFueName);
    }
}

void PetsEventPopup::WhenOver() {
    auto* shop = ui::MadeWindow<PetsShopPopup>();
    if (shop && shop->IsWindowVisible()) {
        shop->CloseWindow();
    }
}

// --- who is shown

void PetsEventPopup::Switch(int by) {
    const int count = static_cast<int>(_helperParts.size());
    // Adding count keeps a step back from going negative: of 3 helpers, from 0 by -1 gives 2, and
    // from 2 by 1 gives 0.
    _displayedIndex = (_displayedIndex + by + count) % count;
    SetActiveView();
    // Turning the page gives up the choice, so a helper out of sight is never the chosen one.
    Select(nullptr);
}

void PetsEventPopup::SetActiveView() {
    for (int i = 0; i < std::ssize(_optionViews); ++i) {
        ui::SetActiveIfThere(_optionViews[i].ActiveObjects, i == _displayedIndex);
        ui::SetActiveIfThere(_optionViews[i].InativeObjects, i != _displayedIndex);
    }
}

void PetsEventPopup::SetCounter() {
    const bool isChosen = Displayed().Active();
    const int owned = Displayed().Owned();
    // Exactly one of the three marks is on: the checkmark for a chosen helper, otherwise the
    // counter from 1 owned upwards and the empty mark below that.
    _selectedHelperCheckmark->SetActive(isChosen);
    _helperCounterObject->SetActive(!isChosen && owned > 0);
    _outOfHelpersMarkObject->SetActive(!isChosen && owned < 1);
    _helperCount->SetText(std::to_string(owned));
}

// --- who comes along

void PetsEventPopup::Select(Helper* chosen) {
    for (engine::Ref<Helper>& helper : _helperParts) {
        // No helper equals null, so Select(nullptr) turns them all off.
        helper->SetActive(helper == chosen);
    }
    SetCounter();
}

void PetsEventPopup::OnSelectButtonClick() {
    // The order matters: a second tap takes the choice back, and a helper who isn't owned leads to
    // the shop even while an ignored event is running. The note appears only for one who is owned
    // but can't come.
    if (Displayed().Active()) {
        Select(nullptr);
    } else if (Displayed().Owned() < 1) {
        OpenShop();
    } else if (CheckPassEventCollisions()) {
        Select(&Displayed());
    } else {
        NotifyPetsUnavailable();
    }
}

void PetsEventPopup::SelectDisplayed() {
    // After the shop a helper who can come is chosen without another tap. Otherwise only the
    // counter is renewed, with no note and no second visit to the shop.
    if (Displayed().Owned() > 0 && CheckPassEventCollisions()) {
        Select(&Displayed());
    } else {
        SetCounter();
    }
}

bool PetsEventPopup::CheckPassEventCollisions() const {
    // True means that nothing stands in the way. An id without an event counts as not running.
    return std::ranges::none_of(_ignoreEvents, [](const std::string& id) {
        EventItem* other = EventController::Instance()->GetByKey(id);
        return other && other->IsAvailable();
    });
}

void PetsEventPopup::NotifyPetsUnavailable() const {
    if (auto* note = ui::Window<ui::UIComingSoonPopup>()) {
        note->SetData(_eventUnavailableText.ToString()).OpenWindow();
    }
}

// --- the shop, above the window that this one is part of

void PetsEventPopup::OpenShop() {
    if (auto* shop = ui::Window<PetsShopPopup>()) {
        // Set before opening, because the shop looks up its packs by this type in OpenWindow.
        shop->HelperType = Displayed()._currencyType;
        // This popup may be gone or hidden when the shop closes, hence the Ref and the test. The
        // result isn't needed, since SelectDisplayed looks at what is owned.
        shop->OpenPopup([self = engine::Ref(this)](const core::PopupCallbackParameters&) {
            if (self && self->IsWindowVisible()) {
                self->SelectDisplayed();
            }
        });
    }
}

}  // namespace events
