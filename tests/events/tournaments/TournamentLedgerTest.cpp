#include "events/tournaments/TournamentLedger.h"

#include <gtest/gtest.h>

#include "engine/base/Clock.h"

namespace events {

TEST(TournamentLedger, ShowsAWinAtTheTableThatStoodThenAndAtNoOther) {
    engine::Clock::UseVirtual(1000);
    TournamentLedger ledger;
    ledger.Add({{.type = "day", .value = 10}}, "");
    std::vector<UserTournamentData> tables{
        {.id = "yesterday's", .type = "day", .start = 0, .end = 1000},
        {.id = "today's", .type = "day", .start = 1000, .end = 2000}};
    ledger.Complete(tables);
    EXPECT_EQ(tables[0].score, 0);
    EXPECT_EQ(tables[1].score, 10);
    engine::Clock::UseMachine();
}

}  // namespace events
