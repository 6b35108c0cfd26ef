/*
 * Answers which build this is, which servers it talks to and which switches are on. The debug
 * switch outlives a run through the preferences; the switch to mirrors lives in memory only.
 */
#include "settings/GeneralSettings.h"

#include "core/graph/Holds.h"
#include "engine/base/Log.h"
#include "engine/base/Preferences.h"
#include "engine/base/Text.h"

namespace settings {

NAMES(MajorBundleVersion, Test, Dev, Staging, Production)
FIELDS(GeneralSettings, environment, majorBundleVersion, bundleVersion, version, androidVersionCode,
       iosBuildNumber, serverBaseUrls, mirrorServerBaseUrls, remoteConfigUrl, serverDebugMode,
       serverTestMode, forceStreamingBundlesCondition, _debugMode)

void GeneralSettings::SetServerDebugMode(bool on) {
    serverDebugMode = on;
    engine::Preferences::SetWhole(DEBUG_MODE_PLAYER_PREFS_KEY, on);
    engine::Preferences::Flush();
}

void GeneralSettings::UpdateServerDebugMode() {
    // Replaces the value read from the asset. SetServerDebugMode stores 1 or 0, so anything above
    // 0 is on.
    serverDebugMode = engine::Preferences::GetWhole(DEBUG_MODE_PLAYER_PREFS_KEY) > 0;
}

std::string GeneralSettings::AddressOf(const std::vector<std::string>& urls) const {
    // The environment's number is the place in the list, so the addresses must stand in the order
    // of core::Environment.
    std::size_t place = static_cast<std::size_t>(environment);
    return place < urls.size() ? urls[place] : "";
}

void GeneralSettings::SwithToHttpProtocol(bool useHttp) {
    engine::Log::Warning("SwithToHttpProtocol {0}", useHttp);
    // True sends GetBundlesURL to the mirrors; GetBaseURL takes no notice.
    _https = useHttp;
}

int GeneralSettings::GetBuildNumber() const {
    return engine::ParseNumber<int>(androidVersionCode).value_or(0);
}

int GeneralSettings::MajorBundleVersionInt() const {
    // The last digit is the line of content: bundleVersion 12 in Production (4) gives 124. The
    // lines must stay below 10 to keep the numbers distinct.
    return static_cast<int>(majorBundleVersion) + bundleVersion * BUNDLE_VERSION_ITERATION;
}

std::string GeneralSettings::GetVersionText() const {
    return engine::Format("{0} ({1}) bv={2}", version, androidVersionCode, MajorBundleVersionInt());
}

bool GeneralSettings::ForceStreamingBundles() const {
    // Without a condition the answer is no.
    return forceStreamingBundlesCondition && core::Holds(*forceStreamingBundlesCondition);
}

}  // namespace settings
