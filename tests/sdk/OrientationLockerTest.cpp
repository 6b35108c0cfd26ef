#include "sdk/desk/OrientationLocker.h"

#include <gtest/gtest.h>

#include <utility>

namespace sdk {

using net::ScreenOrientation;
using net::ScreenTurn;
using net::TurningScreen;

class OrientationLockerTest : public testing::Test {
protected:
    ~OrientationLockerTest() override {
        TurningScreen::Get = usualGet;
        TurningScreen::Set = usualSet;
    }

    ScreenTurn screen{ScreenOrientation::LandscapeLeft, true, true};

private:
    std::function<ScreenTurn()> usualGet = TurningScreen::Get;
    std::function<void(const ScreenTurn&)> usualSet = TurningScreen::Set;
};

TEST_F(OrientationLockerTest, TurnsAPhoneUprightAndBack) {
    TurningScreen::Get = [this] { return screen; };
    TurningScreen::Set = [this](const ScreenTurn& turn) { screen = turn; };
    OrientationLocker locker;
    EXPECT_FALSE(locker.LockePortraitMode(false));
    EXPECT_EQ(screen.orientation, ScreenOrientation::LandscapeLeft);

    EXPECT_TRUE(locker.LockePortraitMode(true));
    EXPECT_FALSE(locker.LockePortraitMode(true));
    EXPECT_EQ(screen.orientation, ScreenOrientation::Portrait);
    EXPECT_FALSE(screen.autorotateToLandscapeLeft);

    EXPECT_TRUE(locker.LockePortraitMode(false));
    EXPECT_EQ(screen.orientation, ScreenOrientation::LandscapeLeft);
    EXPECT_TRUE(screen.autorotateToLandscapeLeft);
}

// It may say yes another time.
TEST_F(OrientationLockerTest, BearsANo) {
    OrientationLocker locker;
    EXPECT_FALSE(locker.LockePortraitMode(true));
    TurningScreen::Set = [this](const ScreenTurn& turn) { screen = turn; };
    EXPECT_TRUE(locker.LockePortraitMode(true));
    EXPECT_EQ(screen.orientation, ScreenOrientation::Portrait);
}

}  // namespace sdk
