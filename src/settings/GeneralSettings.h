#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/graph/ConditionNode.h"
#include "core/util/Environment.h"
#include "engine/data/DataAsset.h"

namespace settings {

// The line of content that a build takes its bundles from.
enum class MajorBundleVersion { Test = 1, Dev, Staging, Production };

// What tells one build from another: versions, the servers it talks to, switches for testing.
class GeneralSettings : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "GeneralSettings";

    core::Environment environment = core::Environment::Development;
    MajorBundleVersion majorBundleVersion = MajorBundleVersion::Test;
    int bundleVersion = 0;
    std::string version = "1.0.0";
    std::string androidVersionCode;
    std::string iosBuildNumber;

    // One address for each environment. The mirrors are for the day on which secure connections
    // fail.
    std::vector<std::string> serverBaseUrls;
    std::vector<std::string> mirrorServerBaseUrls;
    std::string remoteConfigUrl;  // empty: there are no remote values

    // The game server switches these on for single players.
    bool serverDebugMode = false;
    bool serverTestMode = false;

    // While it holds, bundles that ship with the game are used even when the server has newer ones.
    std::unique_ptr<core::ConditionNode> forceStreamingBundlesCondition;

    bool IsProductionBuild() const { return environment == core::Environment::Production; }

    bool DebugMode() const { return serverDebugMode || (_debugMode && !IsProductionBuild()); }
    void SetServerDebugMode(bool on);  // remembered for the next start
    void UpdateServerDebugMode();      // as it was remembered

    // Of the game server. Logins, tokens and saves go nowhere else.
    std::string GetBaseURL() const { return AddressOf(serverBaseUrls); }

    // Of the list of bundles and the bundles themselves, which hold no secrets: the mirror, once a
    // secure connection has failed, until the game is started again.
    std::string GetBundlesURL() const {
        return AddressOf(UseHTTP() ? mirrorServerBaseUrls : serverBaseUrls);
    }
    bool UseHTTP() const { return _https; }
    void SwithToHttpProtocol(bool useHttp);

    int GetBuildNumber() const;
    int MajorBundleVersionInt() const;
    std::string GetVersionText() const;
    bool ForceStreamingBundles() const;

private:
    static constexpr int BUNDLE_VERSION_ITERATION = 10;
    static constexpr const char* DEBUG_MODE_PLAYER_PREFS_KEY = "DebugModePlayerPrefsKey";

    std::string AddressOf(const std::vector<std::string>& urls) const;

    bool _debugMode = false;  // of the build; without effect in production
    bool _https = false;
};

}  // namespace settings
