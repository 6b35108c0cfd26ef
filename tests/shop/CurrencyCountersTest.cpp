#include "game/Purse.h"
#include "shop/UICurrencyController.h"
#include "shop/UICurrencyDisplay.h"
#include "tests/levelscreen/hud/DrawnLevel.h"

namespace shop {

using core::SoftCurrencyType;

class CurrencyCounters : public levelscreen::DrawnLevel {
protected:
    void Gain(int coins) {
        game::Purse::Instance()->AddCoins(coins, game::IgnoreSave::Yes, game::InvokeUpdate::Yes);
    }

    UICurrencyController& counters = *Hud().currencyController;
};

TEST_F(CurrencyCounters, AreMadeForWhatHasNoPlaceOfItsOwn) {
    UICurrencyItem* coins = counters.GetCurrencyItem(SoftCurrencyType::Coins);
    EXPECT_EQ(coins, counters.preGeneratedItems[0].Get());
    EXPECT_EQ(counters.GetCurrencyItemWithoutCreation(SoftCurrencyType::Food), nullptr);

    UICurrencyItem* food = counters.GetCurrencyItem(SoftCurrencyType::Food);
    EXPECT_NE(food, counters.templateItem.Get());
    EXPECT_EQ(food, counters.GetCurrencyItem(SoftCurrencyType::Food));
    EXPECT_EQ(food->currencyImage->picture, "match3:pieces/acorn");
}

TEST_F(CurrencyCounters, ShowAtOnceOrCountUp) {
    int before = game::Purse::Instance()->GetCoins();
    auto& display = *Hud().Object().Find<UICurrencyDisplay>();
    Gain(300);
    EXPECT_EQ(counters.GetCurrencyItem(SoftCurrencyType::Coins)->text->text,
              std::to_string(before + 300));
    Wait(0.1f);
    EXPECT_GT(display.Value(), before);
    EXPECT_LT(display.Value(), before + 300);
    Wait(0.5f);
    EXPECT_EQ(display.Value(), before + 300);
}

TEST_F(CurrencyCounters, LeaveAPointOfTheScreenToEachOther) {
    ui::AnchorsController& anchors = ui::UIMainController::Instance()->anchorController;
    UICurrencyItem& last = dynamic_cast<UICurrencyItem&>(*anchors.GetAnchor("Coins"));
    last.Object().SetActive(false);
    ASSERT_NE(anchors.GetAnchor("Coins"), nullptr);
    EXPECT_NE(anchors.GetAnchor("Coins"), &last);
}

}  // namespace shop
