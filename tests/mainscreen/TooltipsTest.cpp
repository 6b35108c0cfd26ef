/*
 * Plays through the return from a level to the main screen and checks which popup, if any, then
 * appears unasked. ComeBackFrom is the common way in: it reports a level as finished and gives the
 * tooltips time to react. The tests vary the level, the result, the stored progress, the list of
 * tooltips and the clock. Links are caught by a replaced opener, which is reset afterwards because
 * it refers to objects of the test.
 */
#include "core/util/Settings.h"
#include "engine/base/Device.h"
#include "engine/canvas/Button.h"
#include "engine/data/Assets.h"
#include "game/LevelLines.h"
#include "game/Place.h"
#include "mainscreen/UIRateUsPopup.h"
#include "mainscreen/tooltips/TooltipsController.h"
#include "match3/levels/LevelFlow.h"
#include "settings/GameSettings.h"
#include "settings/MoreGamesDatabase.h"
#include "shop/store/StoreReview.h"
#include "tests/levelscreen/hud/DrawnLevel.h"
#include "ui/windows/UnaskedWindows.h"

namespace mainscreen {

class Tooltips : public levelscreen::DrawnLevel {
protected:
    Tooltips() { ui::UnaskedWindows::Instance()->Remove(); }  // no park, for which they would wait

    void ComeBackFrom(int level, bool isWon = true) {
        // The level has to be set before the win and the return are reported, as neither call that
        // follows is given its number. OnLevelWon is left out for a lost level.
        game::Place::SetLevel({.number = level});
        if (isWon) {
            match3::OnLevelWon();
        }
        Game().OnMatch3Completed(isWon);
        Wait(1);
    }
};

TEST_F(Tooltips, InviteToTheGamesPageUntilThePlayerHasBeenThere) {
    auto comeBackFrom = [&](int level, bool isWon) {
        ComeBackFrom(level, isWon);
        ui::UIBaseWindow& invitation = *ui::UIMainController::FindWindow("FollowUsPopup");
        const bool isShown = invitation.IsWindowVisible();
        // Closed even if it was not shown, so that each call starts without the popup and its
        // result stands for that return alone.
        invitation.CloseWindow();
        Wait(1);
        return isShown;
    };
    // Three returns differ in one thing each: level 24 is not the right one, level 25 lost is not
    // enough, level 25 won brings the invitation. After that only the progress flag changes.
    EXPECT_FALSE(comeBackFrom(24, true));
    EXPECT_FALSE(comeBackFrom(25, false));
    EXPECT_TRUE(comeBackFrom(25, true));
    Game().GetProgress().EverFollowUs = true;
    EXPECT_FALSE(comeBackFrom(25, true));
}

TEST_F(Tooltips, AreDrawnFromAllButTheLast) {
    auto isShown = [](const char* name) {
        return ui::UIMainController::FindWindow(name)->IsWindowVisible();
    };
    bool hasInvited = false;
    // The choice is random, so one draw proves little: over 20 draws the invitation must come up
    // at least once and the rating popup not at all.
    for (int i = 0; i < 20; ++i) {
        TooltipsController::Instance()->ShowRandomTooltip();
        Wait(1);
        hasInvited = hasInvited || isShown("FollowUsPopup");
        EXPECT_FALSE(isShown("RateUsPopup"));
        // Else it keeps the next one waiting.
        if (ui::UIBaseWindow* shown = ui::UIMainController::Instance()->GetLastWindow()) {
            shown->CloseWindow();
            Wait(1);
        }
    }
    EXPECT_TRUE(hasInvited);
}

// Other things to say than the game ships with.
class OwnTooltips : public Tooltips {
protected:
    void Say(const std::string& lines) {
        const std::string file = "settings:OwnTooltips";
        auto& own = dynamic_cast<TooltipDatabase&>(engine::Assets::Add(
            file,
            engine::Assets::ReadText("TooltipDatabase\n  tooltips\n" + lines, file + ".asset")));
        // The shipped list is exchanged for the test's own only while the level is completed. The
        // second swap puts it back, so later tests find the settings as they were.
        Shipped().tooltips.swap(own.tooltips);
        ComeBackFrom(25);
        Shipped().tooltips.swap(own.tooltips);
    }
    static TooltipDatabase& Shipped() { return core::Settings::Get<TooltipDatabase>(); }
    static ui::UIBaseWindow& Window(const char* name) {
        return *ui::UIMainController::FindWindow(name);
    }
};

TEST_F(OwnTooltips, AreSilentUntilTheGameWasRated) {
    // Both tooltips fit level 25, with the rating first. While the game is unrated, that first
    // entry keeps the second from showing; once AppIsRated is set, the same lines bring up the
    // second.
    const char* lines =
        "    - TooltipRateUs\n      levelInfo\n        match3Level 25\n"
        "    - TooltipFollowUs\n      levelInfo\n        match3Level 25\n";
    Say(lines);
    EXPECT_FALSE(Window("FollowUsPopup").IsWindowVisible());
    Game().GetProgress().AppIsRated = true;
    Say(lines);
    EXPECT_TRUE(Window("FollowUsPopup").IsWindowVisible());
}

TEST_F(OwnTooltips, ShowTheOtherGamesThatThisStoreHas) {
    std::string opened;
    engine::Device::SetLinkOpener([&](const std::string& link) { opened = link; });
    auto& games = core::Settings::Get<settings::MoreGamesDatabase>().items;
    // One game has only an Android address and the other only an iOS one, so a single row is
    // expected, and its link must be the Android one.
    games = {{.name = "At Sea", .urlAndroid = "https://sea"},
             {.name = "Dry", .urlIos = "https://x"}};
    Say("    - TooltipPopup popupName MoreGames\n      levelInfo\n        match3Level 25\n");
    // The list is shared settings data and is emptied again here; the rows read below were already
    // built while the window was shown.
    games.clear();
    auto rows = Window("MoreGames").Object().Child("panel/view/games")->FindAll<engine::Button>();
    ASSERT_EQ(rows.size(), 1u);
    rows[0]->Click();
    EXPECT_EQ(opened, "https://sea");
    engine::Device::SetLinkOpener(nullptr);
}

// At most once a day, after a no not for five days, after a yes never again.
class Rating : public Tooltips {
protected:
    Rating() {
        // Set beyond the threshold of 21 that the last test finds, so the other tests depend on
        // time and answers alone.
        Game().GetProgress().Match3Level = 31;
        engine::Device::SetLinkOpener([this](const std::string&) { ++opened; });
    }
    // The opener holds a pointer to this fixture, so it has to go before the fixture does.
    ~Rating() override { engine::Device::SetLinkOpener(nullptr); }

    bool IsAskedAfterWonLevel() {
        // Set anew before each return, so the number of attempts is the same each time the popup
        // is considered.
        game::LevelLines::Instance()->sessionAttempts = 10;
        ComeBackFrom(30);
        return Popup().IsWindowVisible();
    }
    static UIRateUsPopup& Popup() { return *ui::Window<UIRateUsPopup>(); }
    static void LetPass(int hours) {
        // The clock counts seconds. Each call adds to the current time, so several calls add up.
        engine::Clock::UseVirtual(engine::Clock::Now() + hours * 3600);
    }

    int opened = 0;
};

TEST_F(Rating, IsAskedForOnceADay) {
    ASSERT_TRUE(IsAskedAfterWonLevel());
    Popup().CloseWindow();
    LetPass(23);
    EXPECT_FALSE(IsAskedAfterWonLevel());
    // 23 and 2 hours make 25 since the popup was shown, just past a day. The refused attempt in
    // between does not start the day again.
    LetPass(2);
    EXPECT_TRUE(IsAskedAfterWonLevel());
    EXPECT_EQ(opened, 0);
}

TEST_F(Rating, TakesANoForFiveDays) {
    ASSERT_TRUE(IsAskedAfterWonLevel());
    Popup().CancelRatePopup();
    // 5 * 24 - 1 is 119 hours, still within the five days; the 2 hours below make it 121.
    LetPass(5 * 24 - 1);
    EXPECT_FALSE(IsAskedAfterWonLevel());
    LetPass(2);
    EXPECT_TRUE(IsAskedAfterWonLevel());
}

TEST_F(Rating, IsNeverAskedForAgain) {
    ASSERT_TRUE(IsAskedAfterWonLevel());
    Popup().RateUsAction();
    // The second press must not open the store again, hence a count of one.
    Popup().RateUsAction();
    EXPECT_EQ(opened, 1);
    // 1000 hours are over 41 days, well past both the one-day and the five-day pause.
    LetPass(1000);
    EXPECT_FALSE(IsAskedAfterWonLevel());
}

TEST_F(Rating, IsLeftToAStoreThatAsksInsideTheGame) {
    struct Phone : shop::StoreReview {
        std::string heard;
        void RequestInAppReview() override { heard += "ready "; }
        void LaunchInAppReviewFlow() override { heard += "asked "; }
    } phone;
    shop::StoreReview::InApp = &phone;
    auto& settings = *engine::Assets::Get<settings::GameSettings>("settings:GameSettings");
    // The first round goes to the in-app review, which hears both calls, and no link is opened. In
    // the second round the text stays the same, which shows that the phone heard nothing more,
    // while one link is opened.
    for (bool onPage : {false, true}) {
        settings.redirectToStoreInsteadInAppReviewAndroid = onPage;
        shop::StoreReview::Prepare();
        shop::StoreReview::Ask();
        EXPECT_EQ(phone.heard, "ready asked ");
        EXPECT_EQ(opened, onPage ? 1 : 0);
    }
    // InApp points to the local phone, so it must be cleared before the test returns.
    shop::StoreReview::InApp = nullptr;
}

TEST_F(Rating, WaitsUntilThePlayerIsFarEnoughAndDoesWell) {
    // Level 20 is too low, and 21 fails with a losing streak of 1. Since neither try shows the
    // popup, no daily pause begins, and the third try can succeed at the same hour.
    Game().GetProgress().Match3Level = 20;
    EXPECT_FALSE(IsAskedAfterWonLevel());
    Game().GetProgress().Match3Level = 21;
    Game().GetProgress().LosingStreak = 1;
    EXPECT_FALSE(IsAskedAfterWonLevel());
    Game().GetProgress().LosingStreak = 0;
    EXPECT_TRUE(IsAskedAfterWonLevel());
}

}  // namespace mainscreen
