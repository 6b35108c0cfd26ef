#include "settings/CurrencySettings.h"

#include <gmock/gmock.h>

#include "core/util/Settings.h"
#include "settings/CurrencyType.h"
#include "settings/PricePack.h"
#include "tests/GameBundles.h"

namespace settings {

class CurrencySettingsTest : public testing::Test, protected GameBundles {
protected:
    CurrencySettingsTest() {
        Write("ui_main/CurrencySettings.asset",
              "CurrencySettings\n  availableCurrency\n    - type Coins, sprite nugget, startValue "
              "250\n"
              "  additionalCurrency\n    - type Food, sprite cone\n");
    }
};

TEST_F(CurrencySettingsTest, ComeWithTheirBundle) {
    LoadBundles();
    const auto* settings = core::Settings::Find<CurrencySettings>();
    ASSERT_NE(settings, nullptr);
    EXPECT_TRUE(settings->HasItem(core::SoftCurrencyType::Coins));
    EXPECT_FALSE(settings->HasItem(core::SoftCurrencyType::Food));
    EXPECT_EQ(Price(core::SoftCurrencyType::Food, 3).GetIcon(), "cone");
    EXPECT_EQ(settings->FindSprite(core::SoftCurrencyType::Event), "");
}

TEST_F(CurrencySettingsTest, AnEventChangesOnlyWhatItTells) {
    LoadBundles();
    auto* settings = core::Settings::Find<CurrencySettings>();
    settings->ReplaceItem({core::SoftCurrencyType::Coins, "", -1, nullptr});
    settings->ReplaceItem({core::SoftCurrencyType::Event, "dice", 5, nullptr});
    ASSERT_EQ(settings->Currencys().size(), 3);
    EXPECT_EQ(settings->Currencys()[0].sprite, "nugget");
    EXPECT_EQ(settings->Currencys()[0].startValue, 250);
    EXPECT_EQ(settings->FindSprite(core::SoftCurrencyType::Event), "dice");
    EXPECT_FALSE(settings->HasItem(core::SoftCurrencyType::Event));
}

// Something of which the player has a number.
class Acorns : public PriceItem {
    REFLECTED(PriceItem)
    int wanted = 0;
    static inline int owned = 0;

    bool CanSubstract() const override { return owned >= wanted; }
    void Substract() override { owned -= wanted; }
};
FIELDS(Acorns, wanted)

TEST_F(CurrencySettingsTest, APackIsPaidWhole) {
    Write("shop/Toy.asset", "PricePack\n  Prices\n    - Acorns wanted 2\n    - Acorns wanted 3\n");
    LoadBundles();
    auto* pack = engine::Assets::Get<PricePack>("Toy");
    Acorns::owned = 2;
    EXPECT_FALSE(pack->CanSubstract());
    Acorns::owned = 6;
    EXPECT_TRUE(pack->CanSubstract());
    pack->Substract();
    EXPECT_EQ(Acorns::owned, 1);
    EXPECT_TRUE(PricePack().CanSubstract());
}

TEST(CurrencyTypeTest, UnknownTextsAreRealMoney) {
    EXPECT_EQ(CurrencyTypeExtensions::GetCurrencyType("COINS"), CurrencyType::GameMoney);
    EXPECT_EQ(CurrencyTypeExtensions::GetCurrencyType("group"), CurrencyType::Group);
    EXPECT_EQ(CurrencyTypeExtensions::GetCurrencyType("usd"), CurrencyType::RealMoney);
}

}  // namespace settings
