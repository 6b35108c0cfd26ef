#include "engine/base/Device.h"
#include "game/LevelLines.h"
#include "mainscreen/UIRateUsPopup.h"
#include "mainscreen/tooltips/TooltipsController.h"
#include "match3/levels/LevelLoadController.h"
#include "settings/GameSettings.h"
#include "shop/store/StoreReview.h"
#include "tests/match3/hud/DrawnLevel.h"

namespace mainscreen {

class Tooltips : public match3::DrawnLevel {};

TEST_F(Tooltips, InviteToTheGamesPageUntilThePlayerHasBeenThere) {
    auto comeBackFrom = [&](int level, bool isWon) {
        match3::LevelLoadController::CurrentLevel = level;
        Game().OnMatch3Completed(isWon);
        Wait(1);
        ui::UIBaseWindow& invitation = *ui::UIMainController::FindWindow("FollowUsPopup");
        const bool isShown = invitation.IsWindowVisible();
        invitation.CloseWindow();
        Wait(1);
        return isShown;
    };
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
    for (int i = 0; i < 20; ++i) {
        TooltipsController::Instance()->ShowRandomTooltip();
        Wait(1);
        hasInvited = hasInvited || isShown("FollowUsPopup");
        EXPECT_FALSE(isShown("RateUsPopup"));
    }
    EXPECT_TRUE(hasInvited);
}

// At most once a day, after a no not for five days, after a yes never again.
class Rating : public Tooltips {
protected:
    Rating() {
        Game().GetProgress().Match3Level = 31;
        engine::Device::SetLinkOpener([this](const std::string&) { ++opened; });
    }
    ~Rating() override { engine::Device::SetLinkOpener(nullptr); }

    bool IsAskedAfterWonLevel() {
        game::LevelLines::Instance()->sessionAttempts = 10;
        match3::LevelLoadController::CurrentLevel = 30;
        Game().OnMatch3Completed(true);
        Wait(1);
        return Popup().IsWindowVisible();
    }
    static UIRateUsPopup& Popup() { return *ui::Window<UIRateUsPopup>(); }
    static void LetPass(int hours) {
        engine::Clock::UseVirtual(engine::Clock::Now() + hours * 3600);
    }

    int opened = 0;
};

TEST_F(Rating, IsAskedForOnceADay) {
    ASSERT_TRUE(IsAskedAfterWonLevel());
    Popup().CloseWindow();
    LetPass(23);
    EXPECT_FALSE(IsAskedAfterWonLevel());
    LetPass(2);
    EXPECT_TRUE(IsAskedAfterWonLevel());
    EXPECT_EQ(opened, 0);
}

TEST_F(Rating, TakesANoForFiveDays) {
    ASSERT_TRUE(IsAskedAfterWonLevel());
    Popup().CancelRatePopup();
    LetPass(5 * 24 - 1);
    EXPECT_FALSE(IsAskedAfterWonLevel());
    LetPass(2);
    EXPECT_TRUE(IsAskedAfterWonLevel());
}

TEST_F(Rating, IsNeverAskedForAgain) {
    ASSERT_TRUE(IsAskedAfterWonLevel());
    Popup().RateUsAction();
    Popup().RateUsAction();
    EXPECT_EQ(opened, 1);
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
    for (bool onPage : {false, true}) {
        settings.redirectToStoreInsteadInAppReviewAndroid = onPage;
        shop::StoreReview::Prepare();
        shop::StoreReview::Ask();
        EXPECT_EQ(phone.heard, "ready asked ");
        EXPECT_EQ(opened, onPage ? 1 : 0);
    }
    shop::StoreReview::InApp = nullptr;
}

TEST_F(Rating, WaitsUntilThePlayerIsFarEnoughAndDoesWell) {
    Game().GetProgress().Match3Level = 20;
    EXPECT_FALSE(IsAskedAfterWonLevel());
    Game().GetProgress().Match3Level = 21;
    Game().GetProgress().LosingStreak = 1;
    EXPECT_FALSE(IsAskedAfterWonLevel());
    Game().GetProgress().LosingStreak = 0;
    EXPECT_TRUE(IsAskedAfterWonLevel());
}

}  // namespace mainscreen
