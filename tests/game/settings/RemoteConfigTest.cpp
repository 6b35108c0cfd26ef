/*
 * Runs a real fetch against a small local server and checks when its values take effect. Fetched
 * values wait until Apply, and an answer with an error status is not used at all.
 */
#include "game/settings/RemoteConfig.h"

#include <gmock/gmock.h>

#include "core/util/Settings.h"
#include "engine/base/Log.h"
#include "settings/GeneralSettings.h"
#include "tests/GameBundles.h"
#include "tests/engine/net/SmallServer.h"

namespace game {

class RemoteConfigTest : public testing::Test, protected GameBundles {
protected:
    // The values after a start with a server that answers so.
    RemoteConfig& Start(const std::string& answer, int status) {
        engine::SmallServer server(answer, status);
        core::Settings::Get<settings::GeneralSettings>().remoteConfigUrl = server.Address();
        bool isFetched = false;
        // The log line is the sign that the fetch is over, so the text must match exactly or the
        // loop below never ends. Listening starts before the config exists, so the line cannot be
        // missed.
        int listener = engine::Log::AddListener([&isFetched](auto, const std::string& text) {
            isFetched = isFetched || text == "Task is completed";
        });
        RemoteConfig& config = RemoteConfig::CreateInstance(true);
        while (!isFetched) {
            world.Step();
        }
        // The listener refers to a local variable and must be gone before this returns.
        engine::Log::RemoveListener(listener);
        return config;
    }
};

TEST_F(RemoteConfigTest, FetchedValuesHoldOnceTheyAreApplied) {
    // The flag comes as the string "true", not as a JSON boolean, and still counts.
    RemoteConfig& config = Start(R"({"SpendPrediction": "true", "Season": "winter"})", 200);
    EXPECT_FALSE(config.GetBool(RemoteConfig::SPEND_PREDICTION));
    config.Apply();
    EXPECT_TRUE(config.GetBool(RemoteConfig::SPEND_PREDICTION));
    EXPECT_EQ(config.GetString("Season"), "winter");
}

TEST_F(RemoteConfigTest, AnErrorPageChangesNothing) {
    RemoteConfig& config = Start(R"({"SpendPrediction": true})", 500);
    config.Apply();
    EXPECT_FALSE(config.GetBool(RemoteConfig::SPEND_PREDICTION));
}

}  // namespace game
