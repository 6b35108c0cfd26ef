/*
 * Hands out the game's settings objects by name. Four of them come from the engine's assets and
 * are made with default values when absent, so those getters return references. The other two
 * depend on asset bundles and return pointers.
 */
#include "settings/ResourceManager.h"

#include "assets/AssetBundlesHelper.h"
#include "assets/bundles/AssetBundlesLoader.h"
#include "core/util/Constants.h"
#include "game/settings/ABTestController.h"

namespace settings {

template <class T>
static T& SettingsOrDefaults(const std::string& name) {
    if (T* settings = engine::Assets::Has(name) ? engine::Assets::Get<T>(name) : nullptr) {
        return *settings;
    }
    engine::Log::Warning("There are no {0}: the usual values are used", name);
    // The assets take ownership of the new object, so the reference stays good after this function
    // returns.
    return static_cast<T&>(engine::Assets::Add(name, std::make_unique<T>()));
}

GeneralSettings& ResourceManager::GetGeneralSettings() {
    return SettingsOrDefaults<GeneralSettings>("GeneralSettings");
}

GameSettings& ResourceManager::GetGameSettings() {
    return SettingsOrDefaults<GameSettings>("GameSettings");
}

settings::Match3Settings& ResourceManager::GetMatch3Settings() {
    return SettingsOrDefaults<settings::Match3Settings>("Match3Settings");
}

settings::AnalyticsSettings& ResourceManager::GetAnalyticsSettings() {
    return SettingsOrDefaults<settings::AnalyticsSettings>("AnalyticsSettings");
}

CurrencySettings* ResourceManager::GetCurrencySettings() {
    return assets::AssetBundlesHelper::GetCurrencySettings();
}

game::ABTestController* ResourceManager::GetABTestController() {
    const std::string bundle = core::Constants::COMMON_SETTINGS_AB_BUNDLE_NAME;
    auto* loader = assets::AssetBundlesLoader::Instance();
    // The bundle is only asked for its asset once it is loaded; before that, or without a loader,
    // the caller gets null and has to check for it.
    return loader && loader->IsAssetBundleLoaded(bundle)
               ? loader->GetBundleAsset<game::ABTestController>(bundle,
                                                                game::ABTestController::NAME)
               : nullptr;
}

}  // namespace settings
