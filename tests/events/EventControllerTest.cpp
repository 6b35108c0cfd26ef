#include "events/EventController.h"

#include "events/SpecialEventItem.h"
#include "events/parts/LevelEventPart.h"
#include "events/parts/RewardPart.h"
#include "game/LevelLines.h"
#include "game/Purse.h"
#include "settings/GameSettings.h"
#include "tests/game/PlayedGame.h"

namespace events {

using engine::Clock::Day;

// Writes down what its event calls.
class DiaryPart : public EventPart {
    REFLECTED(EventPart)
    std::string name;
    static inline std::string diary;

    void OnInit() override {}
    void StartEvent() override { Write("begins"); }
    void UpdateEvent() override { Write("goes on"); }
    void EndEvent() override { Write("ends"); }
    static std::string Read() { return std::exchange(diary, ""); }

private:
    void Write(const char* what) const { diary += name + " " + what + ", "; }
};
FIELDS(DiaryPart, name)

class EventControllerTest : public game::PlayedGame {
protected:
    EventControllerTest() {
        Write("SpecialEventsSettings", "SpecialEventSettings\n  items Picnic Parade Party\n");
        Write("Picnic",
              "SpecialEventItem\n"
              "  id Picnic\n"
              "  parts\n"
              "    - DiaryPart name Picnic\n"
              "    - LevelEventPart match3Data Event Picnic 6, clearOnStart\n"
              "    - RewardPart\n"
              "      - 2\n"
              "        - 40 products/Coins\n"
              "      - 4\n"
              "        - 60 products/Coins\n");
        Write("Parade", "SpecialEventItem\n  id Parade\n  parts\n    - DiaryPart name Parade\n");
        Write("Party",
              "SpecialEventItem\n"
              "  id Party\n"
              "  conditions\n    - DummyCondition state no\n"
              "  parts\n    - DiaryPart name Party\n");
        StartAgain(Saved::No);
        DiaryPart::Read();
    }

    // What the game server says, in days from the beginning of the test.
    static constexpr double Never = -1;
    struct Planned {
        std::string id;
        double start;
        double end;
        int priority = 0;
    };
    static void Hear(const std::vector<Planned>& list) {
        std::vector<EventGameServer::EventData> events;
        for (const Planned& one : list) {
            events.push_back({one.id, one.priority, InMilliseconds(one.start),
                              one.end == Never ? -2000 : InMilliseconds(one.end)});
        }
        Events().OnGotUpdatedEvents(events);
    }
    static std::int64_t InMilliseconds(double day) {
        return static_cast<std::int64_t>((Begin + day * Day) * 1000);
    }

    void WaitDays(double days) {
        Wait(days * Day);
        Events().UpdateEvents();
    }

    static EventController& Events() { return *EventController::Instance(); }
    static settings::AdditionalMatch3Data& Line() {
        return game::LevelLines::Instance()->GetMatch3Data("Picnic", core::Match3Type::Event);
    }
};

TEST_F(EventControllerTest, EachTimeItRunsBeginsAfresh) {
    const int before = Coins();
    Line().level = 5;  // of last time
    Hear({{"Picnic", 1, 3}});
    EXPECT_EQ(DiaryPart::Read(), "");
    WaitDays(1);
    EXPECT_EQ(DiaryPart::Read(), "Picnic begins, ");
    EXPECT_EQ(Line().level, 1);

    Line().level = 4;  // three won levels earn the first gift
    WaitDays(2);
    EXPECT_EQ(DiaryPart::Read(), "");  // it is neither there nor over
    WaitDays(0.5);
    Events().UpdateEvents();
    EXPECT_EQ(DiaryPart::Read(), "Picnic ends, ");
    EXPECT_EQ(Coins(), before + 40);

    Hear({{"Picnic", 3, 6}});
    EXPECT_EQ(DiaryPart::Read(), "Picnic begins, Picnic goes on, ");
    EXPECT_EQ(Line().level, 1);
    Line().level = 3;
    WaitDays(4);
    EXPECT_EQ(Coins(), before + 80);
}

TEST_F(EventControllerTest, PaysWhatWasEarnedBeforeTheGameWasClosed) {
    const int before = Coins();
    Hear({{"Picnic", 0, 2}});
    Line().level = 5;
    StartAgain(Saved::Yes, Day);
    EXPECT_EQ(Line().level, 5);
    EXPECT_TRUE(Events().GetByKey("Picnic")->IsStarted());
    StartAgain(Saved::Yes, 5 * Day);
    EXPECT_EQ(Coins(), before + 100);
    StartAgain(Saved::Yes);
    EXPECT_EQ(Coins(), before + 100);
    EXPECT_FALSE(Events().HasEvent("Picnic"));
    EXPECT_EQ(DiaryPart::Read(), "Picnic begins, Picnic goes on, Picnic ends, ");
}

// The number that stands for "never" is a date as well, in January 2038.
TEST_F(EventControllerTest, PassesTheDateThatStandsForNever) {
    const double thatDay = (EventItem::Never - Begin) / static_cast<double>(Day);
    Hear({{"Picnic", 0, Never}, {"Parade", thatDay - 1, thatDay + 3}});
    WaitDays(thatDay + 1);
    Events().StartLocally("Picnic", Day, 0);  // for longer than for ever
    WaitDays(1);
    EXPECT_TRUE(Events().GetByKey("Picnic")->IsAvailable());
    EXPECT_FALSE(Events().GetByKey("Picnic")->IsTimedEvent());
    EXPECT_TRUE(Events().GetByKey("Parade")->IsAvailable());
    EXPECT_TRUE(Events().GetByKey("Parade")->IsTimedEvent());
    WaitDays(2);
    EXPECT_TRUE(Events().GetByKey("Picnic")->IsAvailable());
    EXPECT_TRUE(Events().GetByKey("Parade")->IsEventEnd());
}

// The player has set the clock wrong, or somebody has put off the end.
TEST_F(EventControllerTest, GoesOnWhenItIsNotOverAfterAll) {
    const int before = Coins();
    Hear({{"Picnic", 0, 2}});
    Line().level = 3;
    WaitDays(3);
    EXPECT_EQ(Coins(), before + 40);
    StartAgain(Saved::Yes);
    DiaryPart::Read();
    Hear({{"Picnic", 0, 5}});
    EXPECT_EQ(DiaryPart::Read(), "Picnic goes on, ");
    EXPECT_EQ(Line().level, 3);
    WaitDays(3);
    EXPECT_EQ(Coins(), before + 40);
}

TEST_F(EventControllerTest, RunsEachTimeThatItIsListed) {
    const std::vector<Planned> list = {{"Picnic", 5, 6}, {"Picnic", 0, 2}, {"Picnic", 3, 4}};
    Hear(list);
    EXPECT_EQ(DiaryPart::Read(), "Picnic begins, Picnic goes on, ");
    Line().level = 3;
    WaitDays(1);
    Hear(list);
    EXPECT_EQ(DiaryPart::Read(), "Picnic goes on, Picnic goes on, ");
    EXPECT_EQ(Line().level, 3);
    WaitDays(1.5);
    EXPECT_EQ(DiaryPart::Read(), "Picnic ends, ");
    WaitDays(1);
    EXPECT_EQ(DiaryPart::Read(), "Picnic begins, ");
    EXPECT_EQ(Line().level, 1);
    StartAgain(Saved::Yes);
    Hear(list);
    EXPECT_EQ(DiaryPart::Read(), "Picnic goes on, ");
    WaitDays(1);
    WaitDays(1);
    EXPECT_EQ(DiaryPart::Read(), "Picnic ends, Picnic begins, ");
}

// A present, or a scene.
TEST_F(EventControllerTest, CanBeStartedBetweenTwoTimes) {
    const std::vector<Planned> list = {{"Parade", 5, 6}};
    Hear(list);
    EXPECT_EQ(DiaryPart::Read(), "");
    Events().StartLocally("Parade", 2 * Day, 0);
    EXPECT_EQ(DiaryPart::Read(), "Parade begins, ");
    Hear(list);
    EXPECT_EQ(Events().GetByKey("Parade")->GetSecondsLeft(), 2 * Day);
    WaitDays(3);
    EXPECT_EQ(DiaryPart::Read(), "Parade goes on, Parade ends, ");
    WaitDays(2);
    EXPECT_EQ(DiaryPart::Read(), "Parade begins, ");
}

TEST_F(EventControllerTest, TakesInWhatTheListSays) {
    Hear(
        {{"Parade", 0, 2, 1}, {"Nobody", 0, 2}, {"", 0, 0}, {"Picnic", 0, -1, 5}, {"Party", 0, 2}});
    EXPECT_EQ(DiaryPart::Read(), "Picnic begins, Parade begins, Picnic goes on, Parade goes on, ");
    Hear({});
    EXPECT_EQ(DiaryPart::Read(), "Picnic goes on, Parade goes on, ");
    Hear({{"Parade", 0, 1, 9}});
    EXPECT_EQ(DiaryPart::Read(), "Parade goes on, Picnic goes on, ");
    WaitDays(400);
    EXPECT_EQ(DiaryPart::Read(), "Parade ends, Picnic goes on, Party ends, ");
}

TEST_F(EventControllerTest, StartsByItself) {
    Events().StartLocally("Parade", Day, 0);
    Events().StartLocally("Parade", Day, 0);
    EXPECT_EQ(DiaryPart::Read(), "Parade begins, ");
    EXPECT_EQ(Events().GetByKey("Parade")->GetSecondsLeft(), 2 * Day);
    WaitDays(3);
    Events().StartLocally("Parade", Day, 0);
    EXPECT_EQ(DiaryPart::Read(), "Parade ends, Parade begins, ");
    EXPECT_EQ(Events().GetByKey("Parade")->GetSecondsLeft(), Day);
}

}  // namespace events
