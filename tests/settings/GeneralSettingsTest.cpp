#include "settings/GeneralSettings.h"

#include <gmock/gmock.h>

#include "settings/ResourceManager.h"
#include "tests/GameBundles.h"

namespace settings {

class GeneralSettingsTest : public testing::Test, protected GameBundles {};

TEST_F(GeneralSettingsTest, AreThereWithoutAFileToo) {
    EXPECT_EQ(ResourceManager::GetGeneralSettings().GetBaseURL(), "");
    EXPECT_EQ(ResourceManager::GetGeneralSettings().GetBuildNumber(), 0);
    EXPECT_EQ(&ResourceManager::GetGeneralSettings(), &ResourceManager::GetGeneralSettings());
}

TEST_F(GeneralSettingsTest, OnlyBundlesComeFromTheMirrorAndOnlyInThisSession) {
    Write("settings/GeneralSettings.asset",
          "GeneralSettings\n  environment Production\n"
          "  serverBaseUrls a b c\n  mirrorServerBaseUrls d e f\n");
    LoadBundles();
    GeneralSettings& settings = ResourceManager::GetGeneralSettings();
    EXPECT_EQ(settings.GetBundlesURL(), "b");
    settings.SwithToHttpProtocol(true);
    EXPECT_EQ(settings.GetBundlesURL(), "e");
    EXPECT_EQ(settings.GetBaseURL(), "b");
    engine::Assets::UnloadAll();
    EXPECT_FALSE(ResourceManager::GetGeneralSettings().UseHTTP());
}

TEST_F(GeneralSettingsTest, TheServersDebugModeOutlivesTheSession) {
    Write("settings/GeneralSettings.asset",
          "GeneralSettings\n  environment Production\n  _debugMode yes\n  bundleVersion 57\n"
          "  majorBundleVersion Production\n  androidVersionCode 210\n");
    LoadBundles();
    GeneralSettings& settings = ResourceManager::GetGeneralSettings();
    EXPECT_FALSE(settings.DebugMode());
    EXPECT_EQ(settings.GetVersionText(), "1.0.0 (210) bv=574");
    settings.SetServerDebugMode(true);
    engine::Assets::UnloadAll();
    ResourceManager::GetGeneralSettings().UpdateServerDebugMode();
    EXPECT_TRUE(ResourceManager::GetGeneralSettings().DebugMode());
}

}  // namespace settings
