/*
 * Chooses where the texts of a language come from: the language bundle once it is loaded, the base
 * loader until then. Letters for a language are left to TextStyleAtlassesSettings, and the bundle
 * of additional languages is fetched on demand, with the result told through a callback.
 */
#include "flow/loading/AssetBundleLanguageLoader.h"

#include "assets/bundles/AssetBundlesLoader.h"
#include "assets/text/TextStyleAtlassesSettings.h"
#include "core/localization/Language.h"
#include "core/util/Constants.h"
#include "engine/base/Format.h"
#include "engine/data/FieldText.h"
#include "ui/windows/UIMainControllerExtention.h"

namespace flow {

using assets::AssetBundlesLoader;
using assets::TextStyleAtlassesSettings;
using core::Constants;

core::LanguageAsset* AssetBundleLanguageLoader::GetLanguageFileAsset(
    core::LanguageCode code, const std::string& sheetTitle) {
    const std::string bundle = Constants::COMMON_SETTINGS_LANGUAGE_BUNDLE_NAME;
    // A code named EN and a sheet titled Main give Languages/EN_Main. Assets::Has() is asked for
    // the same path with the bundle's name and a colon before it.
    std::string path = engine::Format("Languages/{0}_{1}", engine::NameOf(code), sheetTitle);
    AssetBundlesLoader* loader = AssetBundlesLoader::Instance();
    // The predefined texts must be there before any bundle is: they never come from one.
    bool inBundle = sheetTitle != core::Language::settings().predefSheetTitle && loader &&
                    loader->IsAssetBundleLoaded(bundle) && engine::Assets::Has(bundle + ":" + path);
    return inBundle ? loader->GetBundleAsset<core::LanguageAsset>(bundle, path)
                    : LanguageLoader::GetLanguageFileAsset(code, sheetTitle);
}

bool AssetBundleLanguageLoader::NeedToLoadAtlasses(core::LanguageCode code) {
    return TextStyleAtlassesSettings::NeedToLoadAtlasses(code);
}

void AssetBundleLanguageLoader::LoadAtlasses(core::LanguageCode code) {
    TextStyleAtlassesSettings::TryLoadAtlasses(code);
}

void AssetBundleLanguageLoader::LoadAdditiveLanguage(core::LanguageCode code,
                                                     std::function<void(bool)> loaded) {
    const std::string bundle = Constants::ADDITIVE_LANGUAGES_BUNDLE_NAME;
    AssetBundlesLoader* loader = AssetBundlesLoader::Instance();
    if (!loader || !loader->IsServerContainsBundle(bundle)) {
        // A bundle that the server doesn't have is reported at once, before this method returns.
        return loaded(false);
    }
    loader->LoadAssetBundle(bundle, assets::Necessary::No);
    ui::UIMainController* windows = ui::UIMainController::Instance();
    // Asked after the load was started, so that a bundle that is already there brings up no popup.
    if (windows && !loader->IsAssetBundleLoaded(bundle)) {
        ui::UIMainControllerExtention::ShowLoadingPopup(*windows, bundle, nullptr,
                                                        "DownloadLanguagePackContent");
    }
    // The callback and the code are copied, as this method may have returned by then. The letters
    // are asked for before the caller hears of success and may switch to the language.
    loader->WhenLoadEnds(bundle, [code, loaded](bool isThere) {
        if (isThere) {
            TextStyleAtlassesSettings::TryLoadAtlasses(code);
        }
        loaded(isThere);
    });
}

}  // namespace flow
