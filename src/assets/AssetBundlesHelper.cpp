#include "assets/AssetBundlesHelper.h"

#include "assets/bundles/AssetBundlesLoader.h"
#include "assets/text/TextAssetDataBase.h"
#include "assets/text/TextStyleAtlassesSettings.h"
#include "core/util/Constants.h"
#include "match3/hud/CoreBackgroundContainers.h"
#include "match3/levels/DynamicDifficultySettings.h"
#include "match3/levels/LevelData.h"
#include "match3/levels/TaskDataBase.h"
#include "settings/CurrencySettings.h"
#include "settings/boosters/BoostersSettings.h"
#include "settings/boosters/LevelBoostersSettingsPack.h"

namespace assets {

using core::Constants;

static AssetBundlesLoader* LoaderOf(const std::string& bundle) {
    AssetBundlesLoader* loader = AssetBundlesLoader::Instance();
    return loader && loader->IsAssetBundleLoaded(bundle) ? loader : nullptr;
}

template <class T>
static T* FindSettings(const std::string& path, const std::string& assetName,
                       const std::string& bundle = Constants::COMMON_SETTINGS_BUNDLE_NAME) {
    AssetBundlesLoader* loader = LoaderOf(bundle);
    return loader ? loader->GetSettingsAsset<T>(bundle, path, assetName) : nullptr;
}

static std::optional<std::string> FindXml(const std::string& path, const std::string& assetName,
                                          const std::string& bundle) {
    AssetBundlesLoader* loader = LoaderOf(bundle);
    std::string folder = path.empty() ? "" : path + "/";
    return loader ? loader->GetBundleText(bundle, folder + assetName + ".xml") : std::nullopt;
}

settings::CurrencySettings* AssetBundlesHelper::GetCurrencySettings() {
    return FindSettings<settings::CurrencySettings>("", "CurrencySettings",
                                                    Constants::UI_MAIN_BUNDLE_NAME);
}

match3::TaskDataBase* AssetBundlesHelper::GetTaskSettings() {
    return FindSettings<match3::TaskDataBase>("", "TaskDataBase", Constants::UI_MAIN_BUNDLE_NAME);
}

match3::DynamicDifficultySettings* AssetBundlesHelper::GetDynamicDifficultySettings() {
    return FindSettings<match3::DynamicDifficultySettings>("", "DynamicDifficultySettings");
}

match3::CoreBackgroundContainers* AssetBundlesHelper::GetCoreBackgroundSettings() {
    return FindSettings<match3::CoreBackgroundContainers>("Background", "CoreBackgroundContainers");
}

settings::BoostersSettings* AssetBundlesHelper::GetBoosterSettings(const std::string& path,
                                                                   const std::string& assetName) {
    return FindSettings<settings::BoostersSettings>(path, assetName);
}

settings::LevelBoostersSettingsPack* AssetBundlesHelper::GetLevelBoosterSettingsPack(
    const std::string& path, const std::string& assetName) {
    return FindSettings<settings::LevelBoostersSettingsPack>(path, assetName);
}

TextStyleAtlassesSettings* AssetBundlesHelper::GetTextStyleAtlassesSettings(
    const std::string& path, const std::string& assetName) {
    return FindSettings<TextStyleAtlassesSettings>(path, assetName);
}

TextStyleBase* AssetBundlesHelper::GetTextStyle(const std::string& assetName) {
    auto* styles = FindSettings<TextAssetDataBase>(
        Constants::PATH_TO_TEXT_STYLES, "TextStylesDataBase", Constants::UI_MAIN_BUNDLE_NAME);
    return styles ? styles->GetAsset(assetName) : nullptr;
}

engine::DataAsset* AssetBundlesHelper::GetPasserDataBase(const std::string& assetName) {
    return FindSettings<engine::DataAsset>(Constants::PATH_TO_PASSERS, assetName);
}

std::optional<std::string> AssetBundlesHelper::GetSettingsXMLAsset(const std::string& path,
                                                                   const std::string& assetName) {
    return FindXml(path, assetName, Constants::COMMON_SETTINGS_BUNDLE_NAME);
}

std::optional<std::string> AssetBundlesHelper::GetMatch3TextData(const std::string& path,
                                                                 const std::string& assetName) {
    return FindXml(path, assetName, Constants::LEVEL_SETTINGS_BUNDLE_NAME);
}

match3::LevelData* AssetBundlesHelper::GetMatch3LevelData(const std::string& path,
                                                          const std::string& assetName) {
    return FindSettings<match3::LevelData>(path, assetName, Constants::LEVEL_SETTINGS_BUNDLE_NAME);
}

}  // namespace assets
