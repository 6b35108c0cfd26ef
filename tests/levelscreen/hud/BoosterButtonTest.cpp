#include "engine/data/FieldText.h"
#include "game/Boosters.h"
#include "game/Purse.h"
#include "game/settings/BoostersSettings.h"
#include "levelscreen/input/ControlAssistant.h"
#include "levelscreen/windows/UIBuyBoosterWindow.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "shop/bank/UIBankPopup.h"
#include "tests/levelscreen/hud/DrawnLevel.h"
#include "ui/windows/UIMainController.h"

namespace levelscreen {

using match3::SessionAssistant;

// An offer that the test answers.
class BoosterOffer : public DrawnLevel {
protected:
    BoosterButton& Hammer() { return *Hud().hammerButton; }

    engine::Ref<ui::UIPopupWindow> offer = ui::Window<UIBuyBoosterWindow>();
};

TEST_F(DrawnLevel, ChoosesABoosterAndPutsItBack) {
    game::Boosters::Instance()->AddBooster(core::BoosterType::Hammer, 2);
    BoosterButton& hammer = *Hud().hammerButton;
    hammer.Refresh();
    EXPECT_EQ(hammer.counterText->text, "2");
    EXPECT_TRUE(hammer.counterIcon->IsActive());

    hammer.OnButtonClickAction();
    Wait(0.5f);
    EXPECT_TRUE(game::Boosters::Instance()->IsBoosterSelected(core::BoosterType::Hammer));
    EXPECT_TRUE(hammer.additionalWindow->isElementShown);
    EXPECT_FALSE(Hud().ProgressPanelTrans->isElementShown);
    EXPECT_FALSE(Hud().gloveButton->button->interactable);
    EXPECT_FALSE(SessionAssistant::Main().showHint);

    hammer.OnButtonClickAction();
    Wait(0.5f);
    EXPECT_FALSE(game::Boosters::Instance()->IsBoosterSelected(core::BoosterType::Hammer));
    EXPECT_TRUE(Hud().ProgressPanelTrans->isElementShown);
    EXPECT_TRUE(Hud().gloveButton->button->interactable);
    EXPECT_TRUE(SessionAssistant::Main().showHint);
    EXPECT_EQ(game::Boosters::Instance()->GetBoosterCount(core::BoosterType::Hammer), 2);
}

// Only the glove wants both cells.
TEST_F(DrawnLevel, TakesOneBoosterForEachUse) {
    const std::pair<core::BoosterType, BoosterButton*> boosters[]{
        {core::BoosterType::Hammer, Hud().hammerButton},
        {core::BoosterType::Glove, Hud().gloveButton},
        {core::BoosterType::CrossRocket, Hud().crossRocketButton},
    };
    for (const auto& [booster, button] : boosters) {
        SCOPED_TRACE(engine::NameOf(booster));
        game::Boosters::Instance()->AddBooster(booster, 2);
        button->OnButtonClickAction();
        Wait(0.5f);
        match3::IHandlerVisitor& finger = ControlAssistant::Main().Visitor();
        for (int y : {3, 4}) {
            match3::FieldAssistant::Main().GetSlot(6, y)->OnPointerClick(finger);
        }
        Wait(6);
        EXPECT_EQ(game::Boosters::Instance()->GetBoosterCount(booster), 1);
        EXPECT_EQ(button->counterText->text, "1");
    }
}

TEST_F(BoosterOffer, SellsThreeForCoins) {
    game::Purse::Instance()->AddCoins(1000, game::IgnoreSave::Yes, game::InvokeUpdate::Yes);
    int coins = game::Purse::Instance()->GetCoins();
    Hammer().OnButtonClickAction();
    EXPECT_GT(SessionAssistant::inputLock, 0);

    offer->ClosePopupAccepted();
    EXPECT_EQ(game::Boosters::Instance()->GetBoosterCount(core::BoosterType::Hammer), 3);
    EXPECT_EQ(game::Purse::Instance()->GetCoins(),
              coins - game::Boosters::Instance()->BoostersSettings->GetBoosterPrice(
                          core::BoosterType::Hammer));
    EXPECT_EQ(SessionAssistant::inputLock, 0);
    EXPECT_FALSE(game::Boosters::Instance()->IsBoosterSelected(core::BoosterType::Hammer));
}

TEST_F(BoosterOffer, CostsNothingWhenItIsDeclinedOrTooDear) {
    game::Purse::Instance()->SetCurrency(5, core::SoftCurrencyType::Coins);
    for (auto answer :
         {&ui::UIPopupWindow::ClosePopupDenied, &ui::UIPopupWindow::ClosePopupAccepted}) {
        Hammer().OnButtonClickAction();
        (offer->*answer)();
        ui::Window<shop::UIBankPopup>()->ClosePopupDenied();  // who can't pay is led there
        EXPECT_EQ(game::Boosters::Instance()->GetBoosterCount(core::BoosterType::Hammer), 0);
        EXPECT_EQ(game::Purse::Instance()->GetCoins(), 5);
        EXPECT_EQ(SessionAssistant::inputLock, 0);
    }
}

}  // namespace levelscreen
