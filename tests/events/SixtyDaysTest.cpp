#include <map>
#include <set>
#include <vector>

#include "account/GameServer.h"
#include "events/CompositeEventItem.h"
#include "events/Days.h"
#include "events/EventController.h"
#include "events/attendance/DailyBonusController.h"
#include "events/calendar/DailyRewardEventPart.h"
#include "events/parts/ReturnEventPart.h"
#include "events/parts/RewardPart.h"
#include "tests/game/PlayedGame.h"

namespace events {

constexpr int Hour = 3600;

// Two months with one save: the player comes and goes, travels, and turns the clock.
class SixtyDaysTest : public game::PlayedGame {
protected:
    SixtyDaysTest() {
        Write("GameSettings", "GameSettings\n  serverRelevantTimeForRewardDays 1800\n");
        Write("DailyBonusSettings", "DailyBonusSettings\n  minimalLevel 0\n");
        Write("SpecialEventsSettings", "SpecialEventSettings\n  items Calendar Welcome\n");
        Write("Calendar", "SpecialEventItem\n  id Calendar\n  parts\n    - EndlessRewardPart\n" +
                              Gifts({0, 1, 2, 3, 4, 5, 6, 7}) +
                              "    - DailyRewardEventPart cycleDays 7\n");
        Write("Welcome", "SpecialEventItem\n  id Welcome\n  parts\n    - RewardPart\n" +
                             Gifts({0, 1, 2, 4}) + "    - ReturnEventPart\n");
    }

    static std::string Gifts(const std::vector<int>& levels) {
        std::string gifts = "      rewards\n";
        for (int level : levels) {
            gifts += engine::Format("        - {0}\n          - 1 products/Coins\n", level);
        }
        return gifts;
    }

    static EventController& Events() { return *EventController::Instance(); }
    template <class Part>
    static Part& PartOf(const std::string& event) {
        return *dynamic_cast<CompositeEventItem&>(*Events().GetByKey(event)).GetPart<Part>();
    }

    // The game starts on another device, which goes on from the same save.
    void StartElsewhere() {
        session->world.Step();
        session->world.SetPaused(true);
        session.reset();
        Start();
        GoTo("VelmScene");
    }

    // `zone` is where the player is, `wrong` how far the device's clock is off.
    static void SetTime(std::int64_t time, int zone, std::int64_t wrong = 0) {
        engine::Clock::UseVirtual(static_cast<double>(time + wrong), zone);
        account::GameServer::Instance().UpdateServerTS(time * 1000);
    }

    // As often as the game lets them, as impatient players do.
    void TakeAll(std::int64_t date) {
        Events().UpdateEvents();
        for (int i = 0; i < 3; ++i) {
            TakeAttendance(date);
            auto& calendar = PartOf<DailyRewardEventPart>("Calendar");
            if (calendar.IsWaiting()) {
                pages[date].push_back(calendar.GetAvailableReward());
                calendar.TakeFrom(session->world.Create("wall"));
            }
            if (Events().HasEvent("Welcome")) {
                TakeWelcome(date);
            }
            session->world.Step();
        }
    }
    void TakeAttendance(std::int64_t date) {
        auto& bonus = *DailyBonusController::Instance();
        bonus.day = std::max(bonus.day, 1);  // no scene plays here
        bonus.RefreshBonusSystem();
        if (bonus.IsDue()) {
            attendance[date].push_back(bonus.day);
            bonus.ApplyReward(0);
        }
    }
    void TakeWelcome(std::int64_t date) {
        auto& gifts = PartOf<RewardPart>("Welcome");
        const int due = gifts.FindDue(PartOf<ReturnEventPart>("Welcome").GetCurrentEventDay());
        if (due >= 0) {
            gifts.ApplyReward(due);
            welcomes.push_back(date);
        }
    }

    std::map<std::int64_t, std::vector<int>> attendance;  // the days of the row, by date
    std::map<std::int64_t, std::vector<int>> pages;
    std::vector<std::int64_t> welcomes;  // the date of each gift
};

TEST_F(SixtyDaysTest, BringExactlyTheGiftsThatWereDue) {
    constexpr std::int64_t First = 1'803'859'200;  // 1 March 2027 in UTC
    constexpr int SummerTime = 27;                 // from this day on
    constexpr int Back = 45;                       // this day there is a welcome
    std::set<std::int64_t> dates;
    for (int day = 0; day < 60; ++day) {
        if (day % 11 == 4 || (day > 40 && day < 44)) {
            continue;  // nobody came
        }
        dates.insert(day);
        const bool isAway = day >= 30 && day < 36;  // five hours west of home
        const int zone = (isAway ? -4 : day >= SummerTime ? 2 : 1) * Hour;
        const std::int64_t midnight = First + day * engine::Clock::Day - zone;
        SetTime(midnight + 5, zone);  // it is just tomorrow
        if (day % 3 != 1) {
            StartElsewhere();
            SetTime(midnight + 6, zone);
        }
        if (day == 0) {
            Events().StartLocally("Calendar", 100 * engine::Clock::Day, 0);
        }
        TakeAll(day);
        SetTime(midnight + 12 * Hour, zone);
        if (day == Back) {
            Events().StartLocally("Welcome", 7 * engine::Clock::Day, 0);
        }
        TakeAll(day);
        for (int wrong : {2, -3}) {  // the clock is put on, and back
            SetTime(midnight + 13 * Hour, zone, wrong * engine::Clock::Day);
            TakeAll(day);
        }
        SetTime(midnight + engine::Clock::Day - 5, zone);  // it is still today
        TakeAll(day);
    }

    // The first visit counts from the next day on. After a gap the row begins again, but the
    // calendar goes on.
    int row = 0;
    int page = 0;
    std::int64_t before = -1;
    for (std::int64_t date : dates) {
        if (date > 0) {
            row = before + 1 == date ? row % 7 + 1 : 1;
            EXPECT_EQ(attendance[date], std::vector{row}) << "day " << date;
        }
        EXPECT_EQ(pages[date], std::vector{page++}) << "day " << date;
        before = date;
    }
    EXPECT_EQ(welcomes, (std::vector<std::int64_t>{Back, Back + 1, Back + 2, Back + 4}));
}

// Who flies from Los Angeles to Tokyo has one date less, and on the way back one twice.
TEST_F(SixtyDaysTest, KeepTheRowOfWhoCrossesTheDateLine) {
    constexpr std::int64_t First = 1'803'859'200;  // 1 March 2027 in UTC
    constexpr int LosAngeles = -8, Tokyo = 9;
    struct Visit {
        int date, hour, zone;
        std::vector<int> gifts;  // by their place in the row
    };
    for (const Visit& visit : std::vector<Visit>{{1, 20, LosAngeles, {}},
                                                 {2, 20, LosAngeles, {1}},
                                                 {4, 10, Tokyo, {2}},
                                                 {5, 8, Tokyo, {3}},
                                                 {4, 21, LosAngeles, {}},
                                                 {5, 21, LosAngeles, {}},
                                                 {6, 8, LosAngeles, {4}},
                                                 {8, 20, LosAngeles, {1}}}) {
        const std::int64_t hours = (visit.date - 1) * 24 + visit.hour - visit.zone;
        SetTime(First + hours * Hour, visit.zone * Hour);
        attendance.clear();
        TakeAttendance(visit.date);
        TakeAttendance(visit.date);
        EXPECT_EQ(attendance[visit.date], visit.gifts) << "on " << visit.date << " March";
    }
}

}  // namespace events
