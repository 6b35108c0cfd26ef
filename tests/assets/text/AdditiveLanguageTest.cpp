#include "assets/text/TextStyleAtlassesSettings.h"
#include "core/localization/Language.h"
#include "tests/flow/WholeGame.h"
#include "ui/windows/UIMainController.h"
#include "ui/windows/UIServicePopup.h"

namespace assets {

using core::Language;
using core::LanguageCode;
using flow::WholeGame;

TEST_F(WholeGame, KeepsItsLanguageWhenTheLettersOfAnotherOneDontCome) {
    StartServer();
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    const std::string bundle = "settings_languages";
    AssetBundlesLoader& loader = *AssetBundlesLoader::Instance();
    loader.GetBundleAsset<TextStyleAtlassesSettings>("settings", "TextStyleAtlassesSettings")
        ->atlasses = {{LanguageCode::ZH_CN, bundle, "fonts.txt"}};
    loader.ServerBundlesStorage->AddBundleParams(
        {.name = bundle, .url = server->Address() + "nothing"});
    int aborted = 0;
    Language::OnAbortSwitch().Add(&loader, [&] { ++aborted; });

    // The second time somebody else has begun to load it.
    for (int attempt = 1; attempt <= 2; ++attempt) {
        if (attempt == 2) {
            loader.LoadAssetBundle(bundle, Necessary::No);
        }
        Language::SwitchLanguage("ZH_CN");
        ui::UIBaseWindow* popup = ui::Window<ui::UIServiceDownloadPopup>();
        EXPECT_TRUE(popup->IsWindowVisible());
        EXPECT_TRUE(StepUntil([&] { return popup->IsWindowCompletelyClosed(); }, 10));
        EXPECT_EQ(aborted, attempt);
        EXPECT_EQ(Language::CurrentLanguage(), LanguageCode::EN);
    }
}

}  // namespace assets
