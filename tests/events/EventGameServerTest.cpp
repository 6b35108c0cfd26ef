#include "events/EventGameServer.h"

#include "core/util/DateTimeUtils.h"
#include "engine/base/Database.h"
#include "tests/account/OnlineGame.h"

namespace events {

class EventGameServerTest : public account::OnlineGame {
protected:
    using EventData = EventGameServer::EventData;

    // Null when there is no list.
    static std::optional<std::vector<EventData>> Ask(Start& game) {
        bool isAnswered = false;
        std::optional<std::vector<EventData>> list;
        EventGameServer server(game.Server());
        server.GetEvents([&](const std::vector<EventData>* events) {
            isAnswered = true;
            list = events ? std::optional(*events) : std::nullopt;
        });
        EXPECT_TRUE(StepUntil([&] { return isAnswered; }));
        return list;
    }

    void WriteCalendar(const std::string& lines) {
        engine::Files::Write(folder / "content/tools/EventCalendar.txt", lines);
    }
};

TEST_F(EventGameServerTest, TellsWhichEventsRunByTheCalendar) {
    Start game(*this, "phone");
    EXPECT_EQ(Ask(game), std::nullopt);  // before the login
    game.Login();
    EXPECT_THAT(*Ask(game), testing::IsEmpty());
    WriteCalendar(
        "- Market, from \"2020-01-01 00:00\", days 6, every 7, priority 5\n"
        "- Fountain, from \"2020-01-01 18:30\"\n"
        "- Slip, from yesterday\n"
        "- Fair, from \"2020-01-01 00:00\", days 1\n");
    std::vector<EventData> list = *Ask(game);
    ASSERT_EQ(list.size(), 3);
    const std::int64_t now = core::DateTimeUtils::GetCurrentTime();
    using engine::Clock::Day;
    EXPECT_EQ(list[0].id, "Market");
    EXPECT_EQ(list[0].priority, 5);
    EXPECT_EQ(list[0].EndDate() - list[0].StartDate(), 6 * Day);
    EXPECT_GT(list[0].EndDate(), now);
    EXPECT_LT(list[0].StartDate(), now + Day);
    EXPECT_EQ(list[1].StartDate(), 1577903400);
    EXPECT_EQ(list[1].EndDate(), -2);
    EXPECT_EQ(list[2].EndDate(), 1577836800 + Day);
}

TEST_F(EventGameServerTest, WelcomesWhoWasAwayForAWeek) {
    Start game(*this, "phone");
    WriteCalendar("- YouCame, away 7, days 7\n");
    game.Login();
    auto wasAway = [&](int days) {
        engine::Database book(folder / "server/accounts.db");
        book.Run("UPDATE player_visits SET last = last - ?", {days * engine::Clock::Day});
        book.Commit();
    };
    EXPECT_THAT(*Ask(game), testing::IsEmpty());
    wasAway(6);
    EXPECT_THAT(*Ask(game), testing::IsEmpty());
    wasAway(7);
    const std::vector<EventData> first = *Ask(game);
    ASSERT_EQ(first.size(), 1);
    EXPECT_EQ(first[0].EndDate() - first[0].StartDate(), 7 * engine::Clock::Day);
    wasAway(2);  // the welcome goes on
    EXPECT_EQ((*Ask(game)).at(0).StartDate(), first[0].StartDate());
}

TEST_F(EventGameServerTest, KeepsQuietAboutABrokenAnswer) {
    Start game(*this, "phone");
    game.Login();
    WriteCalendar("- Fountain, from \"2020-01-01 18:30\"\n");
    for (const char* order : {R"("body":"{bro")", R"("status":503)", R"("code":100)",
                              R"("body":"{\"status\":\"ok\"}")"}) {
        server->Order(std::string("{\"command\":\"events.list.authorize\",") + order + "}");
        EXPECT_EQ(Ask(game), std::nullopt) << order;
    }
    EXPECT_EQ(Ask(game)->size(), 1);
}

}  // namespace events
