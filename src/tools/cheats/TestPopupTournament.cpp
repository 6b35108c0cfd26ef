/*
 * Lets the tester feed tournament windows and friends popups with test data. FillTournaments lists
 * the windows, UpdateTestData picks one and shows its present settings, and the toggle and slider
 * handlers write back to that window through _selectedTournamentWindow. They don't test that
 * pointer, so a window must have been picked before they run. UseTestFriends stands apart and
 * needs no choice.
 */
#include <cmath>

#include "core/util/UIConstants.h"
#include "engine/base/Format.h"
#include "events/EventController.h"
#include "events/tournaments/TournamentEventItem.h"
#include "social/friends/UIFriendsPopup.h"
#include "tools/cheats/TestPopup.h"
#include "ui/windows/UIMainController.h"

namespace tools {

using engine::Format;

METHODS(TestPopup, UpdateTestData, UseTestDataLB, UpdateMinePosSliderValue,
        UpdateLastPosSliderValue, UseTestFriends)

// Each live event has a window of its own, whose name nobody can know before it runs.
void TestPopup::FillTournaments() {
    // "None" must stay first: UpdateTestData takes index 0 to mean no window.
    std::vector<std::string> windows{"None"};
    for (events::TournamentEventItem* event :
         events::EventController::Instance()->GetEvents<events::TournamentEventItem>()) {
        // Events whose popup is missing or of another type give null here and are left out.
        if (auto* window =
                dynamic_cast<events::UITournamentPopup*>(event->GetSpecialEventPopup())) {
            windows.push_back(window->nameId);
        }
    }
    tournamentDropdown->SetOptions(windows);
    // The options are new, so the settings below them must be brought in line with the present
    // choice.
    UpdateTestData();
}

void TestPopup::UpdateTestData() {
    auto* window = tournamentDropdown->Chosen() == 0
                       ? nullptr
                       : ui::UIMainController::FindWindow<events::UITournamentPopup>(
                             tournamentDropdown->ChosenText());
    tournamentSettings->SetActive(window != nullptr);
    if (window) {
        // Set before the controls are, since their handlers write to whichever window this names.
        _selectedTournamentWindow = window;
        tournamentToggle->SetOn(window->useTestData);
        tournamentMinePosSlider->SetValue(static_cast<float>(window->minePos));
        tournamentLastPosSlider->SetValue(static_cast<float>(window->lastPos));
    }
}

void TestPopup::UseTestDataLB() {
    _selectedTournamentWindow->useTestData = tournamentToggle->IsOn();
}

void TestPopup::UpdateMinePosSliderValue() {
    // The label shows the slider's own value, while the window gets it rounded down: at 7.8 the
    // label says 7.8 and minePos becomes 7.
    minePosText->SetText(Format("minePos {0}", tournamentMinePosSlider->Value()));
    _selectedTournamentWindow->minePos =
        static_cast<int>(std::floor(tournamentMinePosSlider->Value()));
}

void TestPopup::UpdateLastPosSliderValue() {
    lastPosText->SetText(Format("lastPos {0}", tournamentLastPosSlider->Value()));
    _selectedTournamentWindow->lastPos =
        static_cast<int>(std::floor(tournamentLastPosSlider->Value()));
}

void TestPopup::UseTestFriends() {
    using core::UIConstants;
    // Both popups get the same value, so asking for lives and sending them can't differ.
    for (const char* name : {UIConstants::POPUP_ASK_LIVES, UIConstants::POPUP_SEND_LIVES}) {
        ui::UIMainController::FindWindow<social::UIFriendsPopup>(name)->useTestData =
            friendsToggle->IsOn();
    }
}

}  // namespace tools
