#include "game/Lives.h"
#include "game/Purse.h"
#include "shop/UIMoreLivesPopUp.h"
#include "tests/levelscreen/hud/DrawnLevel.h"
#include "ui/windows/UIMainController.h"

namespace shop {

using core::PopupCallbackType;

class MoreLives : public levelscreen::DrawnLevel {
protected:
    UIMoreLivesPopUp& Open() {
        auto& popup = *ui::Window<UIMoreLivesPopUp>();
        popup.OpenPopup([this](const core::PopupCallbackParameters& parameters) {
            answers.push_back(parameters.CallbackType);
        });
        Wait(0.5f);
        return popup;
    }
    std::vector<PopupCallbackType> answers;
};

// The level that asked for lives begins when it hears that there are some.
TEST_F(MoreLives, RefillThemAndTellWhoeverAsked) {
    game::Lives::Instance()->RemoveOneHeart();
    game::Lives::Instance()->RemoveOneHeart();
    int coins = game::Purse::Instance()->GetCoins();
    Open().BuyMoreButtonAction();
    EXPECT_EQ(game::Lives::Instance()->GetHearts(), 5);
    EXPECT_EQ(game::Purse::Instance()->GetCoins(), coins - 150);
    EXPECT_EQ(answers, std::vector{PopupCallbackType::Accepted});
}

TEST_F(MoreLives, AreNoOfferForWhoHasThemAllOrNoCoins) {
    EXPECT_FALSE(Open().IsWindowVisible());
    EXPECT_EQ(answers, std::vector{PopupCallbackType::None});

    game::Lives::Instance()->RemoveOneHeart();
    game::Purse::Instance()->SetCurrency(149, core::SoftCurrencyType::Coins);
    UIMoreLivesPopUp& popup = Open();
    EXPECT_TRUE(popup._buyButton->Get<engine::Button>()->interactable);  // it leads to the bank
    // Perhaps hours later: no level begins by itself.
    game::Lives::Instance()->AddHearts(1);
    Wait(0.5f);
    EXPECT_FALSE(popup.IsWindowVisible());
    EXPECT_EQ(answers.back(), PopupCallbackType::None);
    EXPECT_EQ(game::Purse::Instance()->GetCoins(), 149);
}

TEST_F(MoreLives, TellWhenTheNextOneComes) {
    game::Lives::Instance()->RemoveOneHeart();
    world.Step();
    EXPECT_EQ(UIMoreLivesPopUp::GetHeartRecoveryTimeLeftString(), "30:00");
}

}  // namespace shop
