#include "server/tournaments/Tables.h"

#include "server/teams/Teams.h"
#include "tests/server/ServerBook.h"

namespace server {

class TablesTest : public ServerBook {};

TEST_F(TablesTest, KeepWhatAGuestHasWonWhoSignsIn) {
    const Player guest = Players(book).Add();
    const Player heir = Players(book).Add();
    Tables tables(book);
    tables.Count(guest, tables.FreeFor(guest).at(0).id, "phone", 30);
    tables.Count(heir, tables.FreeFor(heir).at(0).id, "phone", 5);
    tables.Inherit(guest, heir);
    EXPECT_TRUE(tables.SeatsOf(guest).empty());
    const engine::Json seat = tables.Describe(tables.SeatsOf(heir).at(0), "phone");
    EXPECT_EQ(seat["s"].Whole(), 35);
    EXPECT_EQ(seat["own"].Whole(), 5);
}

TEST_F(TablesTest, AddUpWhatTheMembersOfATeamWin) {
    engine::Clock::UseVirtual(static_cast<double>(Monday + 4 * Day + 12 * Hour));
    Teams teams(book);
    Tables tables(book);
    const Player anna = Players(book).Add();
    const Player ben = Players(book).Add();
    const auto mine = [&](const Player& player) {
        const engine::Json all = tables.List(player, "phone");
        for (const engine::Json& seat : all.GetItems()) {
            if (seat["type"].Text() == "_team") {
                return seat;
            }
        }
        return engine::Json();
    };
    EXPECT_TRUE(mine(anna).IsNull());
    const Team teacups = teams.Found(anna, {.name = "Teacups"});
    teams.SitDown(ben, teacups);
    tables.Count(anna, mine(anna)["id"].Text(), "phone", 5000);
    tables.Count(ben, mine(ben)["id"].Text(), "phone", 7000);
    EXPECT_EQ(mine(anna)["s"].Whole(), 12000);
    EXPECT_EQ(mine(anna)["su"].Whole(), 5000);

    // What Ben has won stays with them, and he begins anew.
    const std::string before = mine(ben)["id"].Text();
    teams.SitDown(ben, *teams.WithId(Town::FirstId + 1));
    EXPECT_EQ(mine(anna)["s"].Whole(), 12000);
    EXPECT_EQ(mine(ben)["su"].Whole(), 0);
    EXPECT_NE(mine(ben)["id"].Text(), before);
}

}  // namespace server
