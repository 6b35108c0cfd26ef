#include "game/Purse.h"
#include "game/save/SavePart.h"
#include "park/buildings/BuildingGameObject.h"
#include "park/buildings/LocationController.h"
#include "shop/bank/UIBankPopup.h"
#include "shop/items/ShopController.h"
#include "shop/looks/UICustomizeBuildingWindow.h"
#include "tests/levelscreen/hud/DrawnLevel.h"
#include "ui/windows/UIMainController.h"

namespace shop {

using core::SoftCurrencyType;

class ShopTest : public levelscreen::DrawnLevel {
protected:
    ShopTest() {
        gate.MakeCustomizeable();
        gate.GetFreeCustomization(gate.GetDefaultCustomizeSkin());
    }

    UICustomizeBuildingWindow& TryOn(int look) {
        auto& looks = *ui::Window<UICustomizeBuildingWindow>();
        looks.OpenCustomizeBuildingWindow(
            gate, [this](auto&) { ++answers; }, UICustomizeBuildingWindow::Free::No);
        looks.SelectBuildingSkin(look);
        Wait(0.5f);
        return looks;
    }
    static void HaveCoins(int coins) {
        game::Purse::Instance()->SetCurrency(coins, SoftCurrencyType::Coins);
    }
    static int Coins() { return game::Purse::Instance()->GetCoins(); }

    static park::Building& Gate() {
        park::LocationController::CreateInstance(true).ReadConfig(
            engine::Assets::Get<park::BuildingsSettings>("settings:BuildingsSettings"));
        return *park::LocationController::Find("gate");
    }

    park::Building& gate = Gate();
    ShopController& shop = *ShopController::Instance();
    int answers = 0;
};

TEST_F(ShopTest, ALookIsTriedOnForNothingAndPaidOnce) {
    HaveCoins(300);
    TryOn(1).TryCloseWindowByEscapeButton();
    EXPECT_EQ(gate.CurrentSkin(), "1");
    EXPECT_EQ(Coins(), 300);
    EXPECT_EQ(answers, 1);

    UICustomizeBuildingWindow& looks = TryOn(1);
    looks.OnAcceptButtonClick();
    looks.OnAcceptButtonClick();
    EXPECT_EQ(gate.CurrentSkin(), "2");
    EXPECT_EQ(Coins(), 0);
    EXPECT_EQ(answers, 2);

    // There are no coins left, but the bank has some; then the looks are back.
    UICustomizeBuildingWindow& dear = TryOn(2);
    dear.OnAcceptButtonClick();
    auto& bank = *ui::Window<UIBankPopup>();
    EXPECT_TRUE(bank.IsWindowVisible());
    bank.ClosePopupDenied();
    EXPECT_TRUE(dear.IsWindowVisible());
    EXPECT_FALSE(gate.SkinOptions.Find("3")->Purchased);
}

TEST_F(ShopTest, ALookThatIsDeclinedIsTakenOffAgain) {
    auto& house = world.Create("gate").Add<park::BuildingGameObject>();
    for (const char* look : {"1", "2"}) {
        house.buildingSkins.emplace_back(&world.Create(look, &house.Object()));
    }
    gate.SetGameObject(house);
    UICustomizeBuildingWindow& looks = TryOn(1);
    EXPECT_TRUE(house.buildingSkins[1]->IsOn());
    looks.OnDeclineButtonClick();
    EXPECT_TRUE(house.buildingSkins[0]->IsOn());
    EXPECT_FALSE(house.buildingSkins[1]->IsOn());
}

TEST_F(ShopTest, SellsWhatThePlayerHasAPlaceForAndDoesntOwn) {
    ShopItem& owned = *shop.FindItem("gate-1");
    ShopItem& other = *shop.FindItem("gate-2");
    ShopItem& ruin = *shop.FindItem("cafe-1");
    HaveCoins(300);
    shop.CheckShopItemsConditions();
    EXPECT_EQ(owned.status, Status::bought);
    EXPECT_TRUE(other.CanBuy());
    EXPECT_EQ(ruin.status, Status::locked);

    other.OnChoise(core::PopupCallbackType::Accepted);  // nobody has asked
    EXPECT_EQ(Coins(), 300);

    other.ForceComplete();
    EXPECT_TRUE(gate.SkinOptions.Find("2")->Purchased);
    game::Saved<ShopData>().Update();
    other.status = Status::locked;
    shop.InitShopItems();
    EXPECT_EQ(other.status, Status::bought);
}

}  // namespace shop
