/*
 * Serves the panel's page for live events, prepared saves and tutorials. FillEventLists offers the
 * names, and what a choice does depends on the list: an event starts at once, a save is only
 * handed to the load button, and a tutorial waits in its caption for SetSceneFUE. Handlers check
 * that the park, the event or the tutorial is there and answer in words if it isn't.
 */
#include "core/util/Settings.h"
#include "core/util/UIConstants.h"
#include "engine/base/Format.h"
#include "events/EventController.h"
#include "events/SpecialEventItem.h"
#include "events/calendar/DailyRewardEventPart.h"
#include "game/Place.h"
#include "game/save/FUEData.h"
#include "game/save/SavePart.h"
#include "mainscreen/UIGameWindow.h"
#include "settings/FueMatch3Storage.h"
#include "tools/cheats/TestPopup.h"
#include "tools/testing/PlayerProgress.h"
#include "tutorials/UIGameFUEWindow.h"
#include "ui/windows/UIMainControllerExtention.h"

namespace tools {

using engine::Format;

// StartEvent and SetSaveButton aren't named here: the lists call them through the lambdas in
// FillEventLists.
METHODS(TestPopup, SetCalendar, SetSceneFUE, ResetAllFUE)

void TestPopup::FillEventLists() {
    std::vector<std::string> events;
    // These come from the settings, not from the controller, so events that don't run are offered
    // too.
    for (const events::EventItem* event :
         core::Settings::Get<events::SpecialEventSettings>().ReadAll()) {
        events.push_back(event->id);
    }
    std::vector<std::string> saves;
    for (const std::string& file : TestLoadSaveButton::Files()) {
        saves.push_back(TestLoadSaveButton::NameOf(file));
    }
    std::vector<std::string> tutorials;
    for (const auto& tutorial : core::Settings::Get<settings::FueMatch3Storage>().fues) {
        tutorials.push_back(tutorial.name);
    }
    Fill(*allEventsDropDown, events, *eventText, [this] { StartEvent(eventText->text); });
    Fill(*savesDropDown, saves, *savesText, [this] { SetSaveButton(); });
    // No callback: choosing a tutorial only writes its name into the caption.
    Fill(*fueDropDown, tutorials, *fueText);
}

// --- live events

void TestPopup::StartEvent(const std::string& id) {
    constexpr int Hour = 3600;
    auto* events = events::EventController::Instance();
    events->StartLocally(id, Hour, 0);
    // Asking for the event again is how a failed start shows: without an event under this id,
    // there is nothing to report on.
    events::EventItem* event = events->GetByKey(id);
    if (!event) {
        Say(Format("{0} can't run.", id));
    } else if (game::Place::IsLevel()) {
        // Tested before the availability, so within a level this is the answer whether or not the
        // event is for this player.
        Say(Format("{0} begins when you are back in the park.", id));
    } else if (!event->IsAvailable()) {
        Say(Format("{0} isn't for this player yet.", id));
    } else {
        Say(Format("{0} runs for an hour.", id));
    }
}

// Day 0 is the first. Who took the last page on an earlier day than today finds the next one.
void TestPopup::SetCalendar() {
    auto* event = events::EventController::Find<events::SpecialEventItem>("TearOffCalendar");
    auto* calendar = event ? event->GetPart<events::DailyRewardEventPart>() : nullptr;
    if (!calendar) {
        return Say("Run TearOffCalendar first.");
    }
    // An empty or unreadable field counts as 0: no pages taken, or day 0 as the last day.
    calendar->SetTaken(WholeOrZero(*testRewardInput), WholeOrZero(*testLastDayInput));
    // The answer is asked from the calendar after the change. Its reward counts from 0 and testers
    // count from 1, so reward 4 is told as page 5.
    Say(Format("Today is day {0}. The next page is number {1}.", calendar->GetCurrentEventDay(),
               calendar->GetAvailableReward() + 1));
}

// --- prepared saves

void TestPopup::SetSaveButton() {
    for (const std::string& file : TestLoadSaveButton::Files()) {
        // The list shows names without folder and ending, so the path has to be found again. If
        // two files share a name, the first is taken; if none fits, the button keeps its old save.
        if (TestLoadSaveButton::NameOf(file) == savesText->text) {
            loadSaveButton->SetSave(file);
            return;
        }
    }
}

// --- tutorials

void TestPopup::SetSceneFUE() {
    auto* park = ui::MadeWindow<mainscreen::UIGameWindow>();
    const std::string name = fueText->text;
    // All is checked before anything closes, so a refusal leaves the panel open with its answer
    // readable.
    if (!park || !game::Place::IsPark() || !tutorials::UIGameFUEWindow::HasFUE(name)) {
        return Say("Choose a tutorial, and be in the park.");
    }
    ui::UIMainControllerExtention::CloseIfMade(core::UIConstants::WINDOW_SETTINGS);
    park->ShowBottomElements();
    // The settings window and this panel have to be out of the way before the tutorial shows.
    ClosePopupAccepted();
    game::Saved<game::FUEData>().ResetFue(name);  // who knows it isn't shown it again
    tutorials::UIGameFUEWindow::Show(name);
}

void TestPopup::ResetAllFUE() {
    PlayerProgress::ForgetTutorials();
    Say("You know no tutorial yet.");
}

}  // namespace tools
