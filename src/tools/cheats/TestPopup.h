#pragma once

#include <optional>
#include <string>
#include <vector>

#include "assets/AssetBundleObject.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/DropDown.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/Slider.h"
#include "engine/canvas/Toggle.h"
#include "events/tournaments/windows/UITournamentPopup.h"
#include "game/settings/ABTestController.h"
#include "shop/segments/Segment.h"
#include "tools/cheats/LevelChoiceWindow.h"
#include "tools/cheats/TestLoadSaveButton.h"
#include "ui/toolkit/TabGroup.h"

namespace tools {

// The testers' panel: it takes them anywhere in the game, and changes what the player has. Each of
// its pages has its handlers in a file beside this one.
class TestPopup : public LevelChoiceWindow {
    REFLECTED(LevelChoiceWindow)
    static constexpr const char* File = "TestPopup";

    engine::Ref<ui::TabGroup> tabGroup;
    engine::Ref<engine::CanvasGroup> pages;
    engine::Ref<engine::Label> answer;  // what the last control has done

    // --- levels and the story: TestPopupLevel.cpp

    engine::Ref<engine::TextField> dynamicPassrateInput;
    engine::Ref<engine::Label> questText;
    engine::Ref<TestDropDown> questDropDown;

    void SetLevel();
    void SetDynamicPassrate();
    void GoToQuest();

    // --- what the player has: TestPopupPossessions.cpp

    engine::Ref<engine::Label> currencyText;
    engine::Ref<TestDropDown> currencyDropDown;
    engine::Ref<engine::TextField> currencyInput;
    engine::Ref<engine::Toggle> infiniteLives;
    engine::Ref<engine::TextField> timeInput;  // seconds of infinite lives
    engine::Ref<engine::Label> unlimBoostersText;
    engine::Ref<TestDropDown> unlimBoostersDropDown;
    engine::Ref<engine::TextField> boostersInput;  // seconds in which a booster costs nothing
    engine::Ref<engine::Label> tournamentCupText;
    engine::Ref<TestDropDown> tournamentCupDropDown;
    engine::Ref<engine::TextField> tournamentCupInput;

    void SetCurrency();
    void OnInfiniteLivesToggleChanged();
    void UseInfinityLives();
    void SetUnlimitedBooster();
    void ResetUnlimitedBooster();
    void ResetAllUnlimitedBoosters();
    void AddCupPoints();
    void RestCupPoints();

    // --- made-up players in a tournament, and made-up friends: TestPopupTournament.cpp

    engine::Ref<engine::DropDown> tournamentDropdown;  // windows; the first option is none
    engine::Ref<engine::SceneObject> tournamentSettings;
    engine::Ref<engine::Toggle> tournamentToggle;
    engine::Ref<engine::Slider> tournamentMinePosSlider;
    engine::Ref<engine::Slider> tournamentLastPosSlider;
    engine::Ref<engine::Label> minePosText;
    engine::Ref<engine::Label> lastPosText;
    engine::Ref<engine::Toggle> friendsToggle;

    void UpdateTestData();
    void UseTestDataLB();
    void UpdateMinePosSliderValue();
    void UpdateLastPosSliderValue();
    void UseTestFriends();

    // --- groups of players: TestPopupGroups.cpp

    using AssetBundleABTestController = assets::AssetBundleObject<game::ABTestController>;
    AssetBundleABTestController abTestControllerReference;
    engine::Ref<engine::TextField> abInput;
    engine::Ref<engine::Label> payerSegmentText;
    engine::Ref<engine::Label> adTestText;
    engine::Ref<engine::Label> shopABSliderValue;
    engine::Ref<engine::Slider> shopABSlider;
    engine::Refs<shop::PayerBankSegment> _segments;

    void SetABGroup();
    void UpdateABLimitSliderValue();
    void UpdateABShopInfo();

    // --- the park's camera and the servers: TestPopupServer.cpp

    engine::Ref<engine::TextField> maxZoomCameraInput;
    engine::Ref<engine::TextField> serverDelayInput;
    engine::Ref<engine::TextField> refScoreInput;

    void SetMaxCameraZoom();
    void SetServerDelay();
    void SetReferralScore();

    // --- live events, prepared saves and the park's tutorials: TestPopupEvents.cpp

    engine::Ref<engine::Label> eventText;
    engine::Ref<TestDropDown> allEventsDropDown;
    engine::Ref<engine::Label> savesText;
    engine::Ref<TestDropDown> savesDropDown;
    engine::Ref<TestLoadSaveButton> loadSaveButton;
    engine::Ref<engine::TextField> testRewardInput;   // pages that are taken from the calendar
    engine::Ref<engine::TextField> testLastDayInput;  // ... the last of them on this day
    engine::Ref<engine::Label> fueText;
    engine::Ref<TestDropDown> fueDropDown;

    void StartEvent(const std::string& id);
    void SetCalendar();
    void SetSaveButton();
    void SetSceneFUE();
    void ResetAllFUE();

    // --- what is written down of a run, tests of the system, a new beginning: TestPopupTests.cpp

    engine::Ref<engine::Toggle> PerfToggle;
    engine::Ref<engine::Toggle> KorvaneLogsToggle;
    engine::Ref<engine::Toggle> OstrelLogsToggle;

    void OpenPerformanceMonitor();
    void SetKorvaneLogs();
    void SetOstrelLogs();
    void OpenTeams();
    void ShareLink();
    void SendLogException();
    void StartANR();
    void NewGame();
    void ClearKey();

    // --- for all of them

    void Say(const std::string& text);  // to the tester

    void OpenWindow() override;

protected:
    void CreateWindow() override;

private:
    void FillLists();
    void FillLevelLists();
    void FillPossessionLists();
    void FillTournaments();
    void FillEventLists();
    void ShowSwitches();

    // What a tester has written or chosen. Where something else stands there, all but the first
    // refuse it, which ends the call.
    static int WholeOrZero(const engine::TextField& field);
    template <class Number>
    Number Need(const engine::TextField& field);
    template <class Enum>
    Enum Chosen(const engine::Label& caption);
    [[noreturn]] void Refuse(const std::string& fault);

    void NeedPark();  // refuses too

    int* LastGroupOfA() const;
    static std::string GetABTestGroup();

    engine::Ref<events::UITournamentPopup> _selectedTournamentWindow;
};

template <class Enum>
Enum TestPopup::Chosen(const engine::Label& caption) {
    const std::optional<Enum> value = engine::ValueNamed<Enum>(caption.text);
    if (!value) {
        Refuse(caption.text + " is nothing to choose here.");
    }
    return *value;
}

}  // namespace tools
