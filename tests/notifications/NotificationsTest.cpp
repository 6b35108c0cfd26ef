/*
 * Starts the whole game and checks that notifications keep out of the night and are cancelled when
 * the player returns. The controller gets its phone from INotificationSystem::Make, so the fixture
 * swaps that function and puts the old one back at the end.
 */
#include <gmock/gmock.h>

#include "engine/base/Clock.h"
#include "game/GameController.h"
#include "game/Lives.h"
#include "notifications/NotificationsController.h"
#include "tests/flow/WholeGame.h"

namespace notifications {

// A phone that only remembers what it is to show.
class Notifications : public flow::WholeGame {
protected:
    struct Phone : INotificationSystem {
        // Static, because the game makes the Phone itself and the test has no hold on it.
        static inline std::vector<std::int64_t> times;

        void CancelAllLocalNotifications() override { times.clear(); }
        void ScheduleLocalNotification(std::int64_t time, const std::string&, const std::string&,
                                       const NotificationsSource*) override {
            times.push_back(time);
        }
    };

    Notifications() : usual(INotificationSystem::Make) {
        Phone::times.clear();
        INotificationSystem::Make = [] { return std::make_unique<Phone>(); };
    }
    ~Notifications() override { INotificationSystem::Make = usual; }

    std::function<std::unique_ptr<INotificationSystem>()> usual;
};

TEST_F(Notifications, SleepEveryNight) {
    constexpr std::int64_t Hour = 60 * 60;
    constexpr std::int64_t Monday = 1'809'907'200;  // its first moment, an hour ahead of UTC below
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    struct Case {
        double planned, shown;  // hours after Monday began
    };
    // Times after 22:00 and before 9:00 move to 9:00: 23.5 and 26 become 24 + 9 = 33, and 50
    // becomes 48 + 9 = 57. Exactly 22 and 33 stay.
    for (const Case& test : std::vector<Case>{
             {21.99, 21.99}, {22, 22}, {23.5, 33}, {26, 33}, {33, 33}, {50, 57}, {58, 58}}) {
        // This is 20:00 local time, so each planned time is still to come. Monday is midnight UTC,
        // hence the - Hour below for local midnight.
        engine::Clock::UseVirtual(Monday + 19 * Hour, static_cast<int>(Hour));
        Phone::times.clear();
        const auto time = Monday - Hour + static_cast<std::int64_t>(test.planned * Hour);
        NotificationsController::Instance()->ScheduleLocalNotification(time, "Emil", "?", nullptr);
        const auto shown = Monday - Hour + static_cast<std::int64_t>(test.shown * Hour);
        EXPECT_THAT(Phone::times, testing::ElementsAre(testing::AnyOf(shown, shown + 1)))
            << test.planned;
    }
}

TEST_F(Notifications, AreTakenBackWhenThePlayerIs) {
    Start game(*this, "phone");
    ASSERT_TRUE(game.ReachesThePark());
    game::Lives::Instance()->RemoveOneHeart();
    game.world.SetPaused(true);
    EXPECT_FALSE(Phone::times.empty());
    game.world.SetPaused(false);
    EXPECT_TRUE(Phone::times.empty());

    game::GameController::SetPushEnabled(false);
    game.world.SetPaused(true);
    EXPECT_TRUE(Phone::times.empty());
}

}  // namespace notifications
