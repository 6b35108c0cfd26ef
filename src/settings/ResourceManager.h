#pragma once

#include <string>

#include "core/util/FindAsset.h"
#include "settings/AnalyticsSettings.h"
#include "settings/AssetReferenceSO.h"
#include "settings/CurrencySettings.h"
#include "settings/GameSettings.h"
#include "settings/GeneralSettings.h"
#include "settings/levels/Match3Settings.h"

namespace game {
class ABTestController;
}  // namespace game

namespace settings {

// The settings of the game, and whatever else ships with it, by name.
class ResourceManager {
public:
    // Null when there is none.
    template <class T>
    static auto GetResource(const std::string& path, const std::string& name = "") {
        return core::FindAsset<T>(name.empty() ? path : path + "/" + name);
    }

    // What the file AssetReferences/REFERENCE.asset names.
    template <class T>
    static auto GetAssetByReference(const std::string& reference) {
        return AssetReferenceSO::GetAsset<T>(reference);
    }

    // These are always there: without a file, as their types are made.
    static GeneralSettings& GetGeneralSettings();
    static GameSettings& GetGameSettings();
    static settings::Match3Settings& GetMatch3Settings();
    static settings::AnalyticsSettings& GetAnalyticsSettings();

    // Null until their bundles are loaded.
    static CurrencySettings* GetCurrencySettings();
    static game::ABTestController* GetABTestController();

    // Awaits LocationBuildingsCloudSettings: GetLocationBuildingCloudSettings().
    // Awaits AdvertisementSettings: GetAdvertisementSettings().
    // Awaits Mails: GetAllMails().
    // Awaits TooltipDatabase: GetTooltips().
    // Awaits TrainingSettings: GetTrainingSettings().
    // Awaits ScreenshotBotSettings: GetScreenshotBotSettings().
    // Awaits FueMatch3Storage: GetGameFueStorage(), named "GameFUESettings".
    // Awaits StoreProductsData: GetProductData().
    // Awaits QuestsDatabase: GetQuestDatabase().
};

}  // namespace settings
