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
        std::string pages;
        for (int page = 0; page < 15; ++page) {
            pages +=
                engine::Format("        - {0}\n          - {1} products/Coins\n", page, page + 1);
        }
        Write("Calendar",
              "SpecialEventItem\n  id Calendar\n  parts\n    - EndlessRewardPart\n      rewards\n" +
                  pages + "    - DailyRewardEventPart cycleDays 7\n");
    }

    // Starts the game on another device, which goes on from the same save. `zone` is where the
    // player is, `wrong` how far the device's clock is off.
    void Visit(std::int64_t time, int zone, std::int64_t wrong = 0) {
        session->world.Step();
        session->world.SetPaused(true);
        session.reset();
        engine::Clock::UseVirtual(static_cast<double>(time + wrong), zone);
        Start();
        GoTo("VelmScene");
        account::GameServer::Instance().UpdateServerTS(time * 1000);
        if (!EventController::Instance()->HasEvent("Calendar")) {
            EventController::Instance()->StartLocally("Calendar", 100 * Days::Seconds, 0);
        }
        EventController::Instance()->UpdateEvents();
    }

    // As often as the game lets them, as impatient players do.
    void TakeAll(std::int64_t date) {
        auto& bonus = *DailyBonusController::Instance();
        auto& calendar =
            *dynamic_cast<CompositeEventItem*>(EventController::Instance()->GetByKey("Calendar"))
                 ->GetPart<DailyRewardEventPart>();
        for (int i = 0; i < 3; ++i) {
            bonus.RefreshBonusSystem();
            if (bonus.day == 0) {  // no scene plays here
                bonus.day = 1;
                bonus.RefreshBonusSystem();
            }
            if (bonus.IsDue()) {
                attendance[date].push_back(bonus.day);
                bonus.ApplyReward(0);
            }
            if (calendar.IsWaiting()) {
                pages[date].push_back(calendar.GetAvailableReward());
                calendar.TakeFrom(session->world.Create("wall"));
            }
            if (CompositeEventItem* welcome = Event("Welcome")) {
                const int today = welcome->GetPart<ReturnEventPart>()->GetCurrentEventDay();
                auto& gifts = *welcome->GetPart<RewardPart>();
                if (int due = gifts.FindDue(today); due >= 0) {
                    gifts.ApplyReward(due);
                    welcomes.push_back(date);
                }
            }
            session->world.Step();
        }
    }

    static CompositeEventItem* Event(const std::string& id) {
        return dynamic_cast<CompositeEventItem*>(EventController::Instance()->GetByKey(id));
    }

    std::map<std::int64_t, std::vector<int>> attendance;  // the days of the row, by date
    std::map<std::int64_t, std::vector<int>> pages;
    std::vector<std::int64_t> welcomes;  // the date of each gift
};

TEST_F(SixtyDaysTest, BringExactlyTheGiftsThatWereDue) {
    constexpr std::int64_t First = 1'803'859'200;  // 1 March 2027 in UTC
    constexpr int SummerTime = 27;                 // from this day on
    std::set<std::int64_t> dates;
    for (int day = 0; day < 60; ++day) {
        if (day % 11 == 4 || (day > 40 && day < 44)) {
            continue;  // nobody came
        }
        const bool isAway = day >= 30 && day < 36;  // five hours west of home
        const int zone = (isAway ? -4 : day >= SummerTime ? 2 : 1) * Hour;
        const std::int64_t midnight = First + day * Days::Seconds - zone;
        dates.insert(day);
        if (day % 3 == 0) {
            Visit(midnight + 5, zone);  // it is just tomorrow
            TakeAll(day);
        }
        Visit(midnight + 12 * Hour, zone);
        if (day == 45) {
            EventController::Instance()->StartLocally("Welcome", 7 * Days::Seconds, 0);
        }
        TakeAll(day);
        Visit(midnight + 13 * Hour, zone, 2 * Days::Seconds);  // the clock is put on, and back
        TakeAll(day);
        Visit(midnight + 14 * Hour, zone, -3 * Days::Seconds);
        TakeAll(day);
        Visit(midnight + Days::Seconds - 5, zone);  // it is still today
        TakeAll(day);
    }

    // The first visit counts from the next day on. After a gap the row begins again.
    int row = 0;
    std::int64_t before = -1;
    int page = 0;
    for (std::int64_t date : dates) {
        if (before >= 0) {
            row = before + 1 == date ? row % 7 + 1 : 1;
            EXPECT_EQ(attendance[date], std::vector{row}) << "day " << date;
        }
        EXPECT_EQ(pages[date], std::vector{page}) << "day " << date;
        before = date;
        ++page;
    }
    EXPECT_EQ(welcomes, (std::vector<std::int64_t>{45, 46, 47, 49}));
}

}  // namespace events
