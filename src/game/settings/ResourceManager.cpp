/*
 * Gives access to the shared settings objects. The four that return a reference fall back to an
 * object with default values when there is no asset of that name. The currency settings and the
 * tests come through the bundle classes as pointers, and callers have to be ready for null.
 */
#include "game/settings/ResourceManager.h"

#include "core/util/Constants.h"
#include "game/settings/ABTestController.h"
#include "startup/assets/AssetBundlesHelper.h"
#include "startup/bundles/AssetBundlesLoader.h"

namespace game {

template <class T>
static T& SettingsOrDefaults(const std::string& name) {
    // Asks whether the name exists before getting it; a null from Get() also leads to the
    // defaults.
    if (T* settings = engine::Assets::Has(name) ? engine::Assets::Get<T>(name) : nullptr) {
        return *settings;
    }
    engine::Log::Warning("There are no {0}: the usual values are used", name);
    // Added under the same name, so that later calls find this object and everyone shares it. The
    // cast back to T holds because a T was made right here.
    return static_cast<T&>(engine::Assets::Add(name, std::make_unique<T>()));
}

GeneralSettings& ResourceManager::GetGeneralSettings() {
    return SettingsOrDefaults<GeneralSettings>("GeneralSettings");
}

GameSettings& ResourceManager::GetGameSettings() {
    return SettingsOrDefaults<GameSettings>("GameSettings");
}

match3::Match3Settings& ResourceManager::GetMatch3Settings() {
    return SettingsOrDefaults<match3::Match3Settings>("Match3Settings");
}

analytics::AnalyticsSettings& ResourceManager::GetAnalyticsSettings() {
    return SettingsOrDefaults<analytics::AnalyticsSettings>("AnalyticsSettings");
}

CurrencySettings* ResourceManager::GetCurrencySettings() {
    return startup::AssetBundlesHelper::GetCurrencySettings();
}

ABTestController* ResourceManager::GetABTestController() {
    const std::string bundle = core::Constants::COMMON_SETTINGS_AB_BUNDLE_NAME;
    auto* loader = startup::AssetBundlesLoader::Instance();
    // Null only describes this moment: the same call can succeed once the bundle is loaded, so a
    // null shouldn't be remembered.
    return loader && loader->IsAssetBundleLoaded(bundle)
               ? loader->GetBundleAsset<ABTestController>(bundle, ABTestController::NAME)
               : nullptr;
}

}  // namespace game
