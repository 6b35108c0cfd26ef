#pragma once

#include <optional>
#include <string>

namespace engine {
class DataAsset;
}  // namespace engine
namespace match3 {
class CoreBackgroundContainers;
class DynamicDifficultySettings;
class LevelData;
class TaskDataBase;
}  // namespace match3
namespace settings {
class BoostersSettings;
class CurrencySettings;
class LevelBoostersSettingsPack;
}  // namespace settings

namespace assets {

class TextStyleAtlassesSettings;
class TextStyleBase;

// The settings of single features, each from its own bundle. Null when the bundle isn't loaded, or
// when it has none of that name and type.
struct AssetBundlesHelper {
    static settings::CurrencySettings* GetCurrencySettings();
    static match3::TaskDataBase* GetTaskSettings();
    static match3::DynamicDifficultySettings* GetDynamicDifficultySettings();
    static match3::CoreBackgroundContainers* GetCoreBackgroundSettings();
    static settings::BoostersSettings* GetBoosterSettings(const std::string& path,
                                                          const std::string& assetName);
    static settings::LevelBoostersSettingsPack* GetLevelBoosterSettingsPack(
        const std::string& path, const std::string& assetName);
    static TextStyleAtlassesSettings* GetTextStyleAtlassesSettings(const std::string& path,
                                                                   const std::string& assetName);
    static TextStyleBase* GetTextStyle(const std::string& assetName);
    static engine::DataAsset* GetPasserDataBase(const std::string& assetName);

    // The text of an XML file.
    static std::optional<std::string> GetSettingsXMLAsset(const std::string& path,
                                                          const std::string& assetName);
    static std::optional<std::string> GetMatch3TextData(const std::string& path,
                                                        const std::string& assetName);
    static match3::LevelData* GetMatch3LevelData(const std::string& path,
                                                 const std::string& assetName);

    // Each takes its place here as GetBoosterSettings does, from the bundle "settings" unless
    // another is named.
    // Awaits EventPackSettings: GetEventPackSettingsAsset().
    // Awaits BusinessSettings: GetBusinessPackSettingsAsset().
    // Awaits AdvertisementSettings: GetAdvertisementSettingsAsset().
    // Awaits TooltipDatabase: GetTooltipsAsset().
    // Awaits SpecialEventSettings: GetSpecialEventsSettings(), named "SpecialEventsSettings".
    // Awaits AnimalAreasObject: GetJournalData(), named "JournalData".
    // Awaits FUESettings: GetFUESettings(), from "settings_fue".
    // Awaits ShopPacksStorage: GetShopSettings().
    // Awaits TrainingSettings: GetTrainingSettings().
    // Awaits MoreGamesDatabase: GetMoreGamesSettings(), from "promo".
    // Awaits StoreProductsData: GetAdditionalProductsData().
    // Awaits SharingSettings: GetSharingSettings().
    // Awaits OpenGraphSharingSettings: GetOGSharingSettings().
    // Awaits IAPSettings: GetIAPSettings(), named "IAPSettings".
    // Awaits IStagesContainer: GetActionAsset(), one from the actionsFolder of the main scene.
};

}  // namespace assets
