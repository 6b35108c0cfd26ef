#include "engine/draw/Display.h"
#include "engine/input/HitTest.h"
#include "game/Boosters.h"
#include "game/Purse.h"
#include "game/save/ProgressData.h"
#include "rewards/UIMissingForNDaysPopup.h"
#include "rewards/UIProduct.h"
#include "rewards/UIRewardPopupWithFlight.h"
#include "rewards/UIRewardTooltipPopup.h"
#include "tests/levelscreen/hud/DrawnLevel.h"
#include "ui/highlight/PlaceOnScreen.h"
#include "ui/windows/UIMainController.h"

namespace rewards {

using core::PopupCallbackType;
using game::Product;
using Queue = ui::UIPopupWindow::Queue;

class RewardPopup : public levelscreen::DrawnLevel {
protected:
    static Product Some(int count, const std::string& source) {
        return Product(count, engine::Assets::Get<game::ProductSource>("products/" + source));
    }
    static UIRewardPopupNew& Popup() { return *ui::Window<UIRewardPopupNew>(); }
    void Ask(std::vector<Product> products, const std::string& name, Queue queue = Queue::No) {
        Popup().SetProducts(std::move(products));
        Popup().OpenPopup(
            [this, name](const core::PopupCallbackParameters& answer) {
                bool accepted = answer.CallbackType == PopupCallbackType::Accepted;
                heard += name + (accepted ? " accepted " : " denied ");
            },
            [this, name] { heard += name + " arrived "; }, queue);
    }

    std::string heard;
    int coins = game::Purse::Instance()->GetCoins();
};

TEST_F(RewardPopup, GivesWhatItShowsWhenThatArrives) {
    Ask({Some(50, "Coins"), Some(2, "Hammer")}, "one");
    Wait(0.5f);
    EXPECT_EQ(Popup().UIRewards().size(), 2u);
    EXPECT_EQ(game::Purse::Instance()->GetCoins(), coins);
    Popup().ClosePopupAccepted();
    EXPECT_EQ(heard, "one accepted ");
    Wait(0.2f);
    EXPECT_EQ(game::Purse::Instance()->GetCoins(), coins);
    Wait(2);
    EXPECT_EQ(heard, "one accepted one arrived ");
    EXPECT_EQ(game::Purse::Instance()->GetCoins(), coins + 50);
    EXPECT_EQ(game::Boosters::Instance()->GetBoosterCount(core::BoosterType::Hammer), 2);
}

// A level has two counters of coins, one of which waits outside until it is won.
TEST_F(RewardPopup, LetsCoinsFlyToTheCounterThatIsSeen) {
    const auto& anchors = ui::UIMainController::Instance()->anchorController;
    EXPECT_TRUE(engine::IsOnScreen(*anchors.GetAnchor("Coins")->Position()->Rect()));
}

// The game may end at any moment, and what flies is the player's already.
TEST_F(RewardPopup, HasWhatStillFliesInTheSave) {
    Ask({Some(50, "Coins")}, "one");
    Wait(0.5f);
    Popup().ClosePopupAccepted();
    Wait(0.1f);
    world.SetPaused(true);
    EXPECT_EQ(game::Purse::Instance()->GetCoins(), coins + 50);
    auto saved = game::GlobalStorageController::Instance().LocalStorage().GetLocalSaves();
    EXPECT_EQ(saved->progressData.GetCurrency(core::SoftCurrencyType::Coins), coins + 50);
    world.SetPaused(false);
    Wait(2);
    EXPECT_EQ(game::Purse::Instance()->GetCoins(), coins + 50);
}

// A game that is killed later has what the counter has shown.
TEST_F(RewardPopup, SavesWhatHasArrived) {
    Popup().SetProducts({Some(50, "Coins")});
    Popup().OpenPopup(nullptr);
    Wait(0.5f);
    Popup().ClosePopupAccepted();
    Wait(3);
    auto saved = game::GlobalStorageController::Instance().LocalStorage().ReadLocalSaves();
    ASSERT_TRUE(saved);
    EXPECT_EQ(saved->progressData.GetCurrency(core::SoftCurrencyType::Coins), coins + 50);
}

TEST_F(RewardPopup, HasWhatStillWaitsForItsTurnInTheSave) {
    Ask({Some(1, "Coins")}, "one");
    Ask({Some(10, "Coins")}, "two", Queue::Yes);
    world.SetPaused(true);
    EXPECT_EQ(game::Purse::Instance()->GetCoins(), coins + 11);
}

// Who closes the game while it is shown has it, and isn't offered it again.
TEST_F(RewardPopup, MarksThePresentForAnAbsenceWhenItIsShown) {
    Game().GetProgress().MST = 1;
    auto* popup = ui::Window<UIMissingForNDaysPopup>();
    popup->Init(14);
    popup->OpenWindowInQueue();
    Wait(0.5f);
    ASSERT_TRUE(popup->IsSeen());
    EXPECT_GT(Game().GetProgress().MST, 1);
}

TEST_F(RewardPopup, FliesByItselfWhereNobodyIsToPressAButton) {
    auto& popup = *ui::Window<UIRewardPopupWithFlight>();
    popup.SetProducts({Some(50, "Coins")});
    popup.OpenPopup(nullptr);
    Wait(0.5f);
    EXPECT_TRUE(popup.IsWindowVisible());
    Wait(2.5f);
    EXPECT_FALSE(popup.IsWindowVisible());
    EXPECT_EQ(game::Purse::Instance()->GetCoins(), coins + 50);
}

TEST_F(RewardPopup, ShowsEachRewardThatFliesByItselfForItsOwnTime) {
    auto& popup = *ui::Window<UIRewardPopupWithFlight>();
    popup.delay = 3;
    popup.SetProducts({Some(50, "Coins")});
    popup.OpenPopup(nullptr);
    Wait(1);
    ASSERT_TRUE(popup.IsWindowCompletelyOpen());
    popup.ClosePopupAccepted();
    popup.SetProducts({Some(7, "Coins")});
    popup.OpenPopup(nullptr);
    Wait(3);  // the first one's time would be over
    EXPECT_TRUE(popup.IsWindowVisible());
    Wait(3);
    EXPECT_FALSE(popup.IsWindowVisible());
}

TEST_F(RewardPopup, ServesAllWhoAskOneAfterTheOther) {
    Ask({Some(1, "Coins")}, "one");
    Ask({Some(10, "Coins")}, "two", Queue::Yes);
    Ask({Some(100, "Coins")}, "three");
    for (int i = 0; i < 3; ++i) {
        Wait(1.5f);
        ASSERT_TRUE(Popup().IsSeen()) << i;
        Popup().ClosePopupDenied();
    }
    Wait(3);
    EXPECT_FALSE(Popup().IsWindowVisible());
    EXPECT_EQ(game::Purse::Instance()->GetCoins(), coins + 111);
    EXPECT_EQ(heard, "one denied one arrived three denied three arrived two denied two arrived ");
}

TEST_F(RewardPopup, AnswersAtOnceWithNothingToShow) {
    Ask({Some(3, "SwapRocket")}, "rockets");
    EXPECT_EQ(heard, "rockets accepted rockets arrived ");
    EXPECT_FALSE(Popup().IsWindowVisible());
}

TEST_F(RewardPopup, SpreadsManyOverTwoRows) {
    Ask(std::vector<Product>(9, Some(1, "Coins")), "nine");
    Wait(0.5f);
    EXPECT_EQ(Popup().additionalLayouts[0]->Children().size(), 5u);
    EXPECT_EQ(Popup().additionalLayouts[1]->Children().size(), 4u);
    EXPECT_GT(Popup().additionalLayouts[0]->Position().y, 0);
    EXPECT_FALSE(Popup().UIRewards()[8]->Object().IsOn());  // no room, but it is given
    Popup().ClosePopupAccepted();
    Wait(2);
    EXPECT_EQ(game::Purse::Instance()->GetCoins(), coins + 9);
}

TEST_F(RewardPopup, TellsHowMuchOfAProductThereIs) {
    engine::SceneObject& object = world.Create("view");
    UIProduct& view = object.Add<UIProduct>();
    view.text = &object.Add<engine::Label>();
    struct Case {
        Product product;
        int silentUpTo;
        const char* text;
    };
    for (Case& test : std::vector<Case>{{Some(5, "Coins"), 1, "x5"},
                                        {Some(5, "Coins"), 5, ""},
                                        {Some(0, "Coins"), -1, ""},
                                        {Some(3600, "UnlimitedLives"), 0, "1h"},
                                        {Some(5400, "UnlimitedLives"), 0, "1h 30m"}}) {
        view.minCountToShowText = test.silentUpTo;
        view.SetOrigin(&test.product);
        EXPECT_EQ(view.text->text, test.text);
    }
}

// Upright screens show some windows larger, and a present may lie at the edge.
TEST_F(RewardPopup, TellsWhatIsInAPresentAsLargeAsItsWindowAndOnTheScreen) {
    engine::SceneObject& window = Popup().Object();
    window.SetScale({1.5f, 1.5f, 1});
    engine::SceneObject& present = world.Create("present", &window);
    present.Add<engine::RectTransform>();
    auto& tooltip = *ui::Window<UIRewardTooltipPopup>();
    const float edge = engine::Display::Size().x;
    for (float x : {0.f, edge / 2, edge}) {
        present.SetWorldPosition({x, engine::Display::Size().y / 2, 0});
        tooltip.SetData({Some(50, "Coins"), Some(2, "Hammer"), Some(1, "Glove")}, present);
        tooltip.OpenWindow();
        Wait(0.5f);
        const engine::Rect paper = *ui::PlaceOf(&*tooltip.container)();
        EXPECT_GE(paper.x, 0) << x;
        EXPECT_LE(paper.Max().x, edge) << x;
        EXPECT_FLOAT_EQ(tooltip.windowBase->WorldScale().x, window.WorldScale().x);
    }
}

}  // namespace rewards
