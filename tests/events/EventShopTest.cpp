#include "events/parts/RewardPart.h"
#include "events/shops/ShopEventItem.h"
#include "events/shops/ShopEventPart.h"
#include "game/Purse.h"
#include "park/buildings/LocationController.h"
#include "tests/events/EventsInGame.h"

namespace events {

class EventShop : public EventsInGame {
protected:
    static ShopEventItem& Open() {
        return dynamic_cast<ShopEventItem&>(
            Run("Fair",
                "  parts\n"
                "    - CurrencyPart currencyType DiceTickets\n"
                "    - ShopEventPart\n"
                "      elements\n"
                "        - ShopEventElement key gate-2, buildingName gate, skinName 2\n"
                "          prices\n            - DiceTickets 10\n"
                "        - ShopEventElement key gate-3, buildingName gate, skinName 3\n"
                "          prices\n            - DiceTickets 20\n"
                "    - RewardPart\n"
                "      - 10\n        - 5 products/Coins\n"
                "      - 30\n        - 70 products/Coins\n",
                "ShopEventItem"));
    }
    static park::Building& Gate() {
        park::Building& gate = *park::LocationController::Find("gate");
        gate.MakeCustomizeable();
        return gate;
    }
};

TEST_F(EventShop, SellsWhatThePlayerHasntGot) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    park::Building& gate = Gate();
    gate.SkinOptions.Find("2")->Purchased = true;
    ShopEventItem& fair = Open();
    auto& sells = *fair.GetPart<ShopEventPart>();
    // He has it from elsewhere: that counts, but earns no gift.
    EXPECT_EQ(fair.Progress(), 10);
    EXPECT_TRUE(fair.GetPart<RewardPart>()->IsReceived(0));
    EXPECT_FALSE(sells.CanBuy());

    game::Purse& purse = *game::Purse::Instance();
    purse.AddCurrency(25, core::SoftCurrencyType::DiceTickets);
    EXPECT_EQ(sells.Badge(), "1");
    const int coins = purse.GetCoins();
    ShopEventElement& look = *sells.elements[1];
    look.Buy(look.prices[0]);
    look.Buy(look.prices[0]);
    EXPECT_TRUE(look.OnChoise(core::PopupCallbackType::Accepted));
    EXPECT_FALSE(look.OnChoise(core::PopupCallbackType::Accepted));
    EXPECT_EQ(purse.GetCurrency(core::SoftCurrencyType::DiceTickets), 5);
    EXPECT_TRUE(gate.SkinOptions.Find("3")->Purchased);
    EXPECT_TRUE(sells.IsCompleted());
    EXPECT_FALSE(fair.IsEventEnd());  // a gift is still to be taken

    EventController::Instance()->EndNow(fair);
    for (int popups = 0; popups < 3; ++popups) {
        ui::UIMainController::Instance()->CloseAllOverBaseScreen();
        game.Wait(3);
    }
    EXPECT_EQ(purse.GetCoins(), coins + 70);

    // There is nothing left to sell the next time, even if that begins in the same second.
    ShopEventItem& next = Open();
    EXPECT_TRUE(next.IsEventEnd() || !next.IsAvailable());
}

TEST_F(EventShop, StaysClosedForWhoeverHasAllOfIt) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    for (const char* look : {"2", "3"}) {
        Gate().SkinOptions.Find(look)->Purchased = true;
    }
    EXPECT_FALSE(Open().IsStarted());
}

}  // namespace events
