#include "game/Boosters.h"
#include "game/Purse.h"
#include "game/save/CustomData.h"
#include "game/save/SavePart.h"
#include "park/rating/RatingController.h"
#include "social/cups/CupController.h"
#include "social/profile/PlayerAvatar.h"
#include "social/profile/UIAvatarMask.h"
#include "social/profile/UITournamentCupPopup.h"
#include "social/profile/UIUserInputWindow.h"
#include "story/quests/QuestSystem.h"
#include "tests/flow/WholeGame.h"

namespace social {

using core::SoftCurrencyType;
using game::ProgressData;
using game::Saved;
using park::RatingController;

class Profile : public flow::WholeGame {
protected:
    static RatingController& Rating() { return core::Settings::Get<RatingController>(); }
    static ui::UIPopupWindow& Popup(const std::string& name) {
        return *ui::UIMainController::FindWindow<ui::UIPopupWindow>(name);
    }
    static int Coins() { return game::Purse::Instance()->GetCoins(); }
    static std::string Level() {
        return engine::Format("level {0}, {1} points", Rating().CurrentLevel(),
                              Rating().CurrentValue());
    }
};

TEST(UIAvatarMask, CutsPhotosRound) {
    const engine::Quad photo{.corners = {{{-50, -50}, {50, -50}, {50, 50}, {-50, 50}}}};
    std::vector<engine::Quad> cut{photo};
    UIAvatarMask().Reshape(cut);
    for (const engine::Quad& slice : cut) {
        EXPECT_EQ(slice.corners[0], engine::Vec2());
        for (int corner = 0; corner < 4; ++corner) {
            const engine::Vec2 place = slice.corners[corner];
            EXPECT_NEAR(Distance(place, {}), corner == 0 ? 0 : 50, 0.01f);
            EXPECT_NEAR(Distance(slice.texture[corner], place / 100 + engine::Vec2(0.5f, 0.5f)), 0,
                        0.001f);
        }
    }
    EXPECT_NEAR(Distance(cut.front().corners[1], cut.back().corners[3]), 0, 0.01f);
}

// The game may end while the present is shown: what was saved by then holds the level and the
// present.
TEST_F(Profile, ALevelOfTheRatingBringsItsPresentOnce) {
    int coins = 0;
    {
        Start game(*this, "phone");
        ASSERT_TRUE(game.ReachesThePark());
        coins = Coins();
        RatingController::AddRating(90, "Quest");
        EXPECT_EQ(Level(), "level 1, 90 points");
        RatingController::AddRating(20, "Quest");
        RatingController::AddRating(5, "Quest");
        game.Wait(3);
        EXPECT_TRUE(Popup("RatingPopup").IsSeen());
        EXPECT_EQ(Level(), "level 2, 15 points");
        game.world.SetPaused(true);  // saves
    }
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    game.Wait(3);
    EXPECT_FALSE(Popup("RatingPopup").IsWindowVisible());
    EXPECT_EQ(Level(), "level 2, 15 points");
    EXPECT_EQ(Coins(), coins + 20);
}

TEST_F(Profile, OneGainCanBeEnoughForTwoLevels) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    const int coins = Coins();
    RatingController::AddRating(260, "Quest");
    for (const char* level : {"level 2, 160 points", "level 3, 10 points"}) {
        game.Wait(3);
        EXPECT_EQ(Level(), level);
        Popup("RatingPopup").ClosePopupAccepted();
    }
    game.Wait(3);
    EXPECT_FALSE(Popup("RatingPopup").IsWindowVisible());
    EXPECT_EQ(Coins(), coins + 40);
}

// Nobody is to meet three windows in a row. Who asks gets it at once.
TEST_F(Profile, TheThirdPresentWaits) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    for (int i = 0; i < 2; ++i) {
        Popup("RewardPopup").OpenWindow();
        game.Wait(1);
        Popup("RewardPopup").CloseWindow();
        game.Wait(1);
    }
    RatingController::AddRating(100, "Quest");
    game.Wait(5);
    EXPECT_FALSE(Popup("RatingPopup").IsWindowVisible());
    EXPECT_EQ(Level(), "level 1, 100 points");
    Do("press left/profile/rating\nsee RatingPopup\n");
}

// What makes exactly one more level is left as points, so that its present still comes.
TEST_F(Profile, QuestsCountThatWereCompleteBeforeThereWasARating) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    struct Case {
        int stars;
        std::string rating;
    };
    for (const Case& each : std::vector<Case>{{0, "level 1, 0 points"},
                                              {2, "level 1, 100 points"},
                                              {3, "level 2, 50 points"},
                                              {5, "level 2, 150 points"},
                                              {10, "level 4, 50 points"}}) {
        int left = each.stars;
        for (story::Quest* quest : story::QuestSystem::Instance()->AllQuests()) {
            quest->PriceStars = std::exchange(left, 0);
            quest->Status = story::Quest::State::Complete;
        }
        Rating().autoReceiving = false;
        Saved<ProgressData>().rt = 0;
        Rating().Init();
        EXPECT_EQ(Level(), each.rating) << each.stars;
    }
}

TEST_F(Profile, ACupIsFilledRankByRankAndRewardedOneByOne) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    const int coins = Coins();
    CupController::AddPoints("soup", 20);  // ranks at 3 and 10, and 7 are left
    CupController::AddPoints("nobody", 20);
    const auto& profile = Popup("TournamentCupPopup");
    auto& present = Popup("RewardPopup");
    struct Shown {
        int collected, rank;
    };
    for (const Shown& shown : {Shown{3, 1}, Shown{10, 2}}) {
        ASSERT_TRUE(StepUntil([&] { return profile.IsSeen(); }, 5));
        const CupProgress cup = CupController::GetCupProgressBeforeRewardReceive("soup");
        EXPECT_EQ(cup.collectedPoints, shown.collected);
        EXPECT_EQ(cup.rank, shown.rank);
        ASSERT_TRUE(StepUntil([&] { return present.IsSeen(); }, 5));
        present.ClosePopupAccepted();
    }
    game.Wait(3);
    EXPECT_TRUE(profile.IsSeen());
    EXPECT_FALSE(present.IsWindowVisible());
    EXPECT_EQ(CupController::GetCupProgress("soup").collectedPoints, 7);
    EXPECT_EQ(Coins(), coins + 150);
}

// Closed before its present is offered, it offers it the next time, and over no other window.
TEST_F(Profile, KeepsThePresentOfACupForTheNextTime) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    CupController::AddPoints("mug", 1);
    auto& profile = Popup("TournamentCupPopup");
    ASSERT_TRUE(StepUntil([&] { return profile.IsSeen(); }, 5));
    profile.ClosePopupDenied();
    game.Wait(3);
    EXPECT_FALSE(Popup("RewardPopup").IsWindowVisible());
    EXPECT_TRUE(CupController::GetNextCupReward());
}

TEST_F(Profile, ShowsANewNameAndPictureEverywhereAtOnce) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    auto* profile = ui::Window<UITournamentCupPopup>();
    profile->OpenWindow();
    profile->OnChangeNameButtonClick();
    game.Wait(1);
    auto* question = ui::Window<UIUserInputWindow>();
    AvatarContainer& avatars = *question->avatarContainer;
    auto choose = [&avatars](int id) { (*avatars.GetAllItems().Find(id))->Choose(); };
    choose(8);  // the duck must be won
    EXPECT_EQ(avatars.avatarId, 0);
    Saved<game::CustomData>().s.push_back("avatar_duck");
    choose(8);
    question->inputField->SetText("Mila");
    question->OnSubmitButtonClick();

    EXPECT_EQ(profile->_userName->text, "Mila");
    int portraits = 0;
    for (const PlayerAvatar* portrait : game.world.All<PlayerAvatar>()) {
        EXPECT_EQ(portrait->Id(), 8) << portrait->Object().Path();
        ++portraits;
    }
    EXPECT_EQ(portraits, 2);  // on the park's screen and here
}

}  // namespace social
