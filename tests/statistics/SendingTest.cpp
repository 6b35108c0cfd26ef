/*
 * Sends packs from BackofficeAnalytics to a test server and reads from the server's database what
 * has arrived. Tests add events, save them as packs, order the server to fail in some way and call
 * Send until the storage is empty or the rounds run out. Events are told apart by session and
 * order number, so a gap in the numbers is a loss and a repeated one within a session was counted
 * twice.
 */
#include "engine/base/Database.h"
#include "statistics/backoffice/BackofficeAnalytics.h"
#include "tests/account/OnlineGame.h"

namespace statistics {

using engine::Json;

class Sending : public account::OnlineGame {
protected:
    Sending() {
        // Holds the same token that the tests hand to BackofficeAnalytics; the settings are in
        // place before the server starts.
        engine::Files::Write(folder / "content/shared/AnalyticsSettings.asset",
                             "AnalyticsSettings\n  ostrelSettings\n"
                             "    authorizationTokenTest token\n");
        StartServer();
    }

    // "SESSION 1 2 3": all that the back office has, in the order in which it happened.
    std::string Received(const std::string& session = "") {
        engine::Database book(folder / "server/accounts.db");
        // Where nothing has arrived the table may not exist yet, and the query below needs one.
        book.Make("CREATE TABLE IF NOT EXISTS records (id INTEGER, record TEXT)");
        std::vector<std::int64_t> orders;
        for (const Json& row : book.Ask("SELECT record FROM records")) {
            const Json event = Json::Parse(row["record"].Text()).value_or(Json());
            if (session.empty() || event["session_id"].Text() == session) {
                orders.push_back(event["event_order"].Whole());
            }
        }
        // Packs may arrive in another order than they were made in. Sorting hides that but keeps
        // repeats: an event stored twice would give "1 1 2 ".
        std::ranges::sort(orders);
        std::string text;
        for (const std::int64_t order : orders) {
            text += std::to_string(order) + " ";
        }
        return text;
    }

    // Tries until nothing is left, but no longer than some rounds.
    void Send(BackofficeAnalytics& office) {
        // The limit matters for packs that the server never takes, since their storage doesn't
        // become empty.
        for (int round = 0; round < 10 && !office.Storage().ReadEvents().Result().empty();
             ++round) {
            office.Sender().SendEvents();
            office.Sender().SendEvents();  // somebody else wants it too
            StepUntil([&] {
                office.Storage().Finish();  // a step is quicker than the disk
                return !office.Sender().IsBusy();
            });
        }
    }
};

TEST_F(Sending, LosesNothingAndCountsNothingTwice) {
    Start start(*this, "phone");
    BackofficeAnalytics office(server->Address() + "backoffice/events", "token");
    for (int pack = 0; pack < 3; ++pack) {
        office.AddEvent(EventParams(ConnectEventParams));
        office.AddEvent(EventParams(RegistrationEventParams));
        office.SaveEvents();
    }
    // Three failures in a row, one order each. Whatever the server kept of a pack before failing,
    // the pack is sent again and each of the 3 * 2 events must be there once.
    server->Order(R"({"command": "backoffice/events", "status": 500})");
    server->Order(R"({"command": "backoffice/events", "lost": true})");
    server->Order(R"({"command": "backoffice/events", "cut": true})");
    Send(office);
    EXPECT_EQ(Received(), "1 2 3 4 5 6 ");
}

TEST_F(Sending, GivesUpOnlyWhatTheServerRefuses) {
    Start start(*this, "phone");
    BackofficeAnalytics office(server->Address() + "backoffice/events", "token");
    office.AddEvent(EventParams(ConnectEventParams));
    office.SaveEvents();
    server->Order(R"({"command": "backoffice/events", "status": 400})");
    Send(office);
    office.AddEvent(EventParams(ConnectEventParams));
    office.SaveEvents();
    Send(office);
    // The pack answered with 400 is dropped and its event 1 is gone for good. The number isn't
    // given out again, so the next event is 2.
    EXPECT_EQ(Received(), "2 ");

    BackofficeAnalytics stranger(server->Address() + "backoffice/events", "another");
    stranger.AddEvent(EventParams(ConnectEventParams));
    stranger.SaveEvents();
    Send(stranger);
    // A wrong token is no reason to drop a pack: it still waits after all the rounds, unlike the
    // one answered with 400.
    EXPECT_EQ(stranger.Storage().ReadEvents().Result().size(), 1u);
}

TEST_F(Sending, GoesOnCountingWhereAKilledGameEnded) {
    Start start(*this, "phone");
    const std::string address = server->Address() + "backoffice/events";
    {
        BackofficeAnalytics killed(address, "token");
        killed.AddEvent(EventParams(ConnectEventParams));
        killed.SaveEvents();
        // Not followed by SaveEvents: the object goes away with this event still unsaved by the
        // test, and it must reach the server all the same.
        killed.AddEvent(EventParams(ConnectEventParams));
    }
    const std::string killed =
        engine::Preferences::GetText(BackofficeAnalytics::SESSIONS_HISTORY_KEY);
    // The killed session had numbered two events. With 2 in the history, the event added for the
    // previous session below becomes its number 3.
    engine::Preferences::SetWhole(BackofficeAnalytics::SESSIONS_HISTORY_EVENT_ORDER, 2);
    BackofficeAnalytics office(address, "token");
    office.AddEvent(EventParams(ConnectEventParams));
    office.AddEventPreviusSession(EventParams(DisconnectEventParams));
    office.SaveEvents();
    Send(office);
    EXPECT_EQ(Received(killed), "1 2 3 ");
    // All sessions together: 1 2 3 of the killed one and the new one's own 1, which starts a count
    // of its own.
    EXPECT_EQ(Received(), "1 1 2 3 ");
}

}  // namespace statistics
