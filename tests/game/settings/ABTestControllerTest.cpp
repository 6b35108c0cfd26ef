/*
 * Checks how an account becomes a group, how a scenario's limits share the groups among variants,
 * and that the controller is in Settings only after its bundle has loaded.
 */
#include "game/settings/ABTestController.h"

#include <gmock/gmock.h>

#include "core/util/Settings.h"
#include "tests/GameBundles.h"

namespace game {

TEST(ABTestControllerTest, AccountsFallIntoAHundredGroups) {
    EXPECT_EQ(ABTestController::GroupOf("267"), 67);
    // One more than 2 to the 53rd, which a double would round to ...992 and so give 92.
    EXPECT_EQ(ABTestController::GroupOf("9007199254740993"), 93);
    EXPECT_EQ(ABTestController::GroupOf("-5"), -5);
    EXPECT_EQ(ABTestController::GroupOf(""), 0);
    EXPECT_EQ(ABTestController::GroupOf("12x"), 0);
}

TEST(ABTestControllerTest, GroupsShareTheVariants) {
    // Each number is the last group of its variant: 20 is past 19 but within 59, hence variant 1.
    // A group outside them all gets 0.
    ABTestController::Scenario scenario{"bank", {19, 59, 99}};
    EXPECT_EQ(scenario.GetVariant(19), 0);
    EXPECT_EQ(scenario.GetVariant(20), 1);
    EXPECT_EQ(scenario.GetVariant(99), 2);
    EXPECT_EQ(scenario.GetVariant(100), 0);
    EXPECT_EQ(scenario.GetVariant(-5), 0);
    EXPECT_EQ(ABTestController::Scenario().GetVariant(7), 0);
}

class ABTestBundleTest : public testing::Test, protected GameBundles {};

TEST_F(ABTestBundleTest, ComesWithItsBundle) {
    EXPECT_EQ(core::Settings::Find<ABTestController>(), nullptr);
    Write("settings_ab/ABTestController.asset",
          "ABTestController\n  scenarios\n    - ID bank, varians -1 49\n");
    LoadBundles();
    EXPECT_EQ(core::Settings::Find<ABTestController>()->GetVariant("bank"), 1);
    EXPECT_EQ(core::Settings::Find<ABTestController>()->GetVariant("nothing"), 0);
}

}  // namespace game
