/*
 * Checks when the game's own statistics start to be written and how the time at which the last run
 * ended is kept. Begin loads the bundles, opens the preferences and starts both controllers, so a
 * test that changes a setting or a stored value does so before it. After that, enter events and
 * pausing drive the controllers, and the tests look at the disk or at the stored text.
 */
#include <gtest/gtest.h>

#include "analytics/AnalyticsController.h"
#include "core/util/MonoSingleton.h"
#include "engine/base/Preferences.h"
#include "statistics/backoffice/OstrelBackofficeAnalyticsController.h"
#include "statistics/tracker/OstrelTrackerController.h"
#include "tests/GameBundles.h"

namespace statistics {

// What is written once the game has started and somebody has come.
class Statistics : public testing::Test, protected GameBundles {
protected:
    void Begin() {
        LoadBundles();
        engine::Preferences::Open(folder / "data");
        core::MakeAlone(OstrelBackofficeAnalyticsController::StaticType());
        core::MakeAlone(OstrelTrackerController::StaticType());
        world.Step();
    }

    static std::string EndOfLastRun() {
        return engine::Preferences::GetText(OstrelBackofficeAnalyticsController::DISCONNECT_TS_KEY);
    }

    bool IsAnythingWritten() {
        Begin();
        analytics::AnalyticsController::Call(&analytics::IEnterHandler::Connect);
        // The pause comes before the look at the disk, as the game's moment to write.
        world.SetPaused(true);
        return std::filesystem::exists(folder / "data/backofficeOstrel");
    }
};

TEST_F(Statistics, BeginWithTheGame) {
    EXPECT_TRUE(IsAnythingWritten());
}

TEST_F(Statistics, DontBeginWhereTheyAreSwitchedOff) {
    Write("shared/AnalyticsSettings.asset", "AnalyticsSettings\n  disable\n");
    EXPECT_FALSE(IsAnythingWritten());
}

TEST_F(Statistics, KnowWhenTheLastRunEndedUntilThisOneHasBegun) {
    Begin();
    // A pause before Connect must leave the key empty; the same pause after it stores a time.
    world.SetPaused(true);
    EXPECT_EQ(EndOfLastRun(), "");
    world.SetPaused(false);
    analytics::AnalyticsController::Call(&analytics::IEnterHandler::Connect);
    world.SetPaused(true);
    EXPECT_NE(EndOfLastRun(), "");
}

// A run that crashes before it is left would seem to have ended then, too.
TEST_F(Statistics, TellOnceWhenTheLastRunEnded) {
    engine::Preferences::Open(folder / "data");
    engine::Preferences::SetText(OstrelBackofficeAnalyticsController::DISCONNECT_TS_KEY, "1000");
    // Begin opens the same folder again, so the value has to be on disk by then.
    engine::Preferences::Flush();
    Begin();
    EXPECT_EQ(EndOfLastRun(), "1000");
    analytics::AnalyticsController::Call(&analytics::IEnterHandler::Disconnect);
    EXPECT_EQ(EndOfLastRun(), "");
}

}  // namespace statistics
