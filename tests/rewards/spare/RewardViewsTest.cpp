#include "game/Purse.h"
#include "game/products/ProductsPackStorage.h"
#include "mainscreen/mail/spare/UIMultiRewardPopup.h"
#include "rewards/UIRewardPopupNew.h"
#include "rewards/UIRewardView.h"
#include "tests/levelscreen/hud/DrawnLevel.h"

namespace rewards {

class RewardViews : public levelscreen::DrawnLevel {
protected:
    template <class T>
    T& Make(const std::string& scene) {
        views.push_back(engine::Template::Read(engine::ParseOutline(scene, "view.scene")));
        return views.back()->Make(&ui::UIMainController::Instance()->Object()).Need<T>();
    }

    std::vector<std::unique_ptr<engine::Template>> views;
};

TEST_F(RewardViews, GiveTheGiftOfADayOnce) {
    auto& day = Make<UIRewardView>(
        "day\n"
        "  + UIRewardView dayTexts text, baseDayText text, rewardRoot day, lockObject locked\n"
        "    completedObject done, getRewardButtonObject take, productPrefab product\n"
        "    giftObject gifts, giftImage gifts, giftPanel panel\n"
        "  text: Label 1\n"
        "  locked:\n"
        "  done:\n"
        "  take:\n"
        "  product:\n"
        "    + UITooltipProduct art picture, text count\n"
        "    picture: Image coin\n"
        "    count: Label 1\n"
        "  gifts: Image coin\n"
        "  panel: Image coin\n");
    auto* pack = game::GameController::ProductPackStorage()->GetPack<game::ProductsPack>(
        "trainingDay1Reward");
    const int coins = game::Purse::Instance()->GetCoins();
    int taken = 0;
    day.SetData("1", *pack, park::Status::locked, 1, false, [&taken] { ++taken; });
    day.GetRewards();
    EXPECT_EQ(taken, 0);
    day.SetData("1", *pack, park::Status::unlocked, 1, false, [&taken] { ++taken; });
    day.GetRewards();
    day.GetRewards();
    EXPECT_EQ(taken, 1);
    EXPECT_TRUE(day.completedObject->IsOn());
    Wait(1);
    ui::Window<UIRewardPopupNew>()->ClosePopupAccepted();
    Wait(2);
    EXPECT_EQ(game::Purse::Instance()->GetCoins(), coins + pack->Products().front().Count());
}

TEST_F(RewardViews, PutAPlusBetweenTheGiftsOfALetter) {
    auto& popup = Make<mainscreen::UIMultiRewardPopup>(
        "letter\n"
        "  + UIMultiRewardPopup layourGroup row, templates coins Hammer, plus plus\n"
        "  row:\n"
        "  coins: off\n"
        "    + UIRewardItem textElement count\n"
        "    count: Label 1\n"
        "  Hammer: off\n"
        "    + UIRewardItem textElement count\n"
        "    count: Label 1\n"
        "  plus: off\n");
    story::Mail letter("thanks");
    auto coins = std::make_unique<story::CoinsMailReward>();
    coins->Coins = 40;
    auto hammer = std::make_unique<story::BoosterMailReward>();
    hammer->Type = core::BoosterType::Hammer;
    hammer->Amount = 1;
    letter.Rewards.push_back(std::move(coins));
    letter.Rewards.push_back(std::move(hammer));
    for (int time = 0; time < 2; ++time) {
        popup.SetMail(letter);
        world.Step();
        std::string row;
        for (const auto& shown : popup.layourGroup->Children()) {
            row += shown->Name() + " ";
        }
        EXPECT_EQ(row, "coins plus Hammer ");
    }
}

}  // namespace rewards
