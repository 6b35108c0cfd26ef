/*
 * Holds what the pages of the testers' panel share: opening it, filling its lists, answering the
 * tester and reading numbers from fields. Each opening decides whether the pages can be used at
 * all, and only then fills them. A handler that finds bad input says so in the answer label and
 * leaves by an exception, so the code after a check can rely on the value.
 */
#include "tools/cheats/TestPopup.h"

#include <cmath>
#include <stdexcept>

#include "engine/base/Format.h"
#include "engine/base/Text.h"
#include "game/GameController.h"

namespace tools {

FIELDS(TestPopup, tabGroup, pages, answer, dynamicPassrateInput, questText, questDropDown,
       currencyText, currencyDropDown, currencyInput, infiniteLives, timeInput, unlimBoostersText,
       unlimBoostersDropDown, boostersInput, tournamentCupText, tournamentCupDropDown,
       tournamentCupInput, tournamentDropdown, tournamentSettings, tournamentToggle,
       tournamentMinePosSlider, tournamentLastPosSlider, minePosText, lastPosText, friendsToggle,
       abTestControllerReference, abInput, payerSegmentText, adTestText, shopABSliderValue,
       shopABSlider, _segments, maxZoomCameraInput, serverDelayInput, refScoreInput, eventText,
       allEventsDropDown, savesText, savesDropDown, loadSaveButton, testRewardInput,
       testLastDayInput, fueText, fueDropDown, PerfToggle, KorvaneLogsToggle, OstrelLogsToggle)

void TestPopup::CreateWindow() {
    UIPopupWindow::CreateWindow();
    tabGroup->Init();
    // An answer belongs to the page it was given on, so changing the tab wipes it.
    tabGroup->OnTabOpened.Add(this, [this](ui::ITab*) { Say(""); });
    tabGroup->OpenTab(0);
}

// The panel outlives every save, and a save has lines of levels and quests of its own: the lists
// are made anew each time. On the start screen there is nothing yet that could be changed.
void TestPopup::OpenWindow() {
    UIPopupWindow::OpenWindow();
    // The same flag locks the controls and, below, keeps the lists from being filled before there
    // is a game.
    pages->interactable = game::GameController::GameStarted();
    Say(pages->interactable ? "" : "The game hasn't started yet.");
    if (pages->interactable) {
        FillLists();
    }
}

void TestPopup::FillLists() {
    FillLevelLists();
    FillPossessionLists();
    FillTournaments();
    FillEventLists();
    ShowSwitches();
    UpdateABShopInfo();
}

void TestPopup::Say(const std::string& text) {
    answer->SetText(text);
}

// --- what a tester has written

int TestPopup::WholeOrZero(const engine::TextField& field) {
    return engine::ParseNumber<int>(field.Text()).value_or(0);
}

// Unlike WholeOrZero, this doesn't take an empty or unreadable field for 0.
template <class Number>
Number TestPopup::Need(const engine::TextField& field) {
    const std::optional<Number> number = engine::ParseNumber<Number>(field.Text());
    // A float can parse and still be infinite or no number at all; that is refused like plain
    // text. Refuse never returns, so the value below is there.
    if (!number || !std::isfinite(static_cast<double>(*number))) {
        Refuse(engine::Format("\"{0}\" is no number.", field.Text()));
    }
    return *number;
}
// The template's body is in this file only, so the other pages' files can use just the types named
// here. Another type needs its own line.
template int TestPopup::Need(const engine::TextField&);
template float TestPopup::Need(const engine::TextField&);

void TestPopup::Refuse(const std::string& fault) {
    // The tester has to be told first, since the throw ends the handler.
    Say(fault);
    throw std::invalid_argument(fault);
}

}  // namespace tools
