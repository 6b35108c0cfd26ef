#include "engine/scene/Template.h"
#include "flow/loading/AssetBundleLanguageLoader.h"
#include "shop/offers/popups/UIBaseSpecialOfferPopup.h"
#include "tests/shop/offers/OfferGame.h"

namespace shop {

class OfferWindowsTest : public OfferGame {
protected:
    OfferWindowsTest() {
        const auto looks = folder.path / "phone/content/ui_main/offers";
        engine::Files::Write(looks / "Month.asset",
                             "MonthlySpecialOfferSO\n  totalCoins 3000, dailyCoins 100\n");
        engine::Files::Write(looks / "Packs.asset", "CombinedSpecialOfferSO\n  packs offers/Any\n");
        const auto texts = folder.path / "phone/content/shared/Languages";
        engine::Files::Write(
            texts / "LocalizationSettings.asset",
            "LocalizationSettings\n  languageFilter EN\n  sheetInfos\n    - Common\n");
        engine::Files::Write(texts / "EN_Common.texts", "Minutes \"{0} minutes\"\n");
    }
};

// Each is a pack whose first label says something of the offer.
TEST_F(OfferWindowsTest, SayWhatTheirOffersBring) {
    Start start(*this);
    core::Language::Init(std::make_unique<flow::AssetBundleLanguageLoader>());
    const std::string group =
        R"("type": "group", "segments": ["1"], "asset": "Packs", "duration": 200000,
           "rewards": [{"id": "InfinityLives", "amount": 7200}],
           "group": [{"type": "coins", "amount": 1}])";
    for (const auto& [window, offer, expected] :
         std::vector<std::tuple<std::string, std::string, std::string>>{
             {"UIMonthlySpecialOfferPack dailyCoins says", R"("asset": "Month")", "100"},
             {"UICoinsPackSpecialOffer _coinsTextElement says", R"("lvl": 1)", "100"},
             {"UIMonthlyCombinedSpecialOfferPopup _timeValueText says, _timerText unit,"
              " _timerTextElement says",
              group, "2"},
             {"UICombinedSpecialOfferPopup\n  + UIOfferReward _rewardTime says,"
              " _rewardType infinitylives, koeff 60, _textKey Minutes, _textSheetTitle Common",
              group, "120 minutes"}}) {
        start.Offer({"{" + offer + "}"});
        auto file = engine::Template::Read(engine::ParseOutline("pack: size 10\n  + " + window +
                                                                    "\n  says: Label\n"
                                                                    "  unit: Label\n",
                                                                "pack.scene"));
        engine::SceneObject& made = file->Make();
        auto& popup = made.Need<UIBaseSpecialOfferPopup>();
        popup.PreventWindowQueue(true);
        popup.ShowWindowImmediately();
        SpecialOffer& sold = *start.offers->GetByKey("a");
        popup.Init(sold, *SpecialOfferSO::Find(sold.AssetName));
        EXPECT_THAT(made.Child("says")->Get<engine::Label>()->text, testing::HasSubstr(expected))
            << window;
    }
}

}  // namespace shop
