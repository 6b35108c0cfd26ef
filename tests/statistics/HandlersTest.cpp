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

    bool IsAnythingWritten() {
        Begin();
        analytics::AnalyticsController::Call(&analytics::IEnterHandler::Connect);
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
    const auto end = [] {
        return engine::Preferences::GetText(OstrelBackofficeAnalyticsController::DISCONNECT_TS_KEY);
    };
    Begin();
    world.SetPaused(true);
    EXPECT_EQ(end(), "");
    world.SetPaused(false);
    analytics::AnalyticsController::Call(&analytics::IEnterHandler::Connect);
    world.SetPaused(true);
    EXPECT_NE(end(), "");
}

}  // namespace statistics
