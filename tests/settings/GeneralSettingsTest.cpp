#include "settings/GeneralSettings.h"

#include <gmock/gmock.h>

#include "core/util/Settings.h"
#include "tests/GameBundles.h"

namespace settings {

class GeneralSettingsTest : public testing::Test, protected GameBundles {};

TEST_F(GeneralSettingsTest, AreThereWithoutAFileToo) {
    EXPECT_EQ(core::Settings::Get<GeneralSettings>().GetBaseURL(), "");
    EXPECT_EQ(core::Settings::Get<GeneralSettings>().GetBuildNumber(), 0);
    EXPECT_EQ(&core::Settings::Get<GeneralSettings>(), &core::Settings::Get<GeneralSettings>());
}

TEST_F(GeneralSettingsTest, OnlyBundlesComeFromTheMirrorAndOnlyInThisSession) {
    Write("settings/GeneralSettings.asset",
          "GeneralSettings\n  environment Production\n"
          "  serverBaseUrls a b c\n  mirrorServerBaseUrls d e f\n");
    LoadBundles();
    auto& settings = core::Settings::Get<GeneralSettings>();
    EXPECT_EQ(settings.GetBundlesURL(), "b");
    settings.SwithToHttpProtocol(true);
    EXPECT_EQ(settings.GetBundlesURL(), "e");
    EXPECT_EQ(settings.GetBaseURL(), "b");
    engine::Assets::UnloadAll();
    EXPECT_FALSE(core::Settings::Get<GeneralSettings>().UseHTTP());
}

TEST_F(GeneralSettingsTest, TheServersDebugModeOutlivesTheSession) {
    Write("settings/GeneralSettings.asset",
          "GeneralSettings\n  environment Production\n  _debugMode yes\n  bundleVersion 57\n"
          "  majorBundleVersion Production\n  androidVersionCode 210\n");
    LoadBundles();
    auto& settings = core::Settings::Get<GeneralSettings>();
    EXPECT_FALSE(settings.DebugMode());
    EXPECT_EQ(settings.GetVersionText(), "1.0.0 (210) bv=574");
    settings.SetServerDebugMode(true);
    engine::Assets::UnloadAll();
    core::Settings::Get<GeneralSettings>().UpdateServerDebugMode();
    EXPECT_TRUE(core::Settings::Get<GeneralSettings>().DebugMode());
}

}  // namespace settings
