#include "server/tournaments/Tables.h"

#include <algorithm>
#include <numeric>
#include <sstream>

#include "server/teams/Teams.h"
#include "server/tournaments/Cup.h"
#include "server/tournaments/SeatTrial.h"
#include "tests/server/ServerBook.h"

namespace server {

class TablesTest : public ServerBook {
protected:
    Tables::Seat SeatOf(const Player& player, const std::string& type) {
        for (const Tables::Seat& seat : tables.FreeFor(player)) {
            if (seat.sitting.kind.type == type) {
                return seat;
            }
        }
        return tables.SeatsOf(player).at(0);
    }
    std::int64_t Points(const Player& player) {
        return tables.Describe(tables.SeatsOf(player).at(0), "phone")["s"].Whole();
    }

    const Player guest = Players(book).Add();
    const Player heir = Players(book).Add();
    Tables tables{book};
};

TEST_F(TablesTest, KeepWhatAGuestHasWonWhoSignsIn) {
    const std::string seat = SeatOf(guest, "day").id;
    tables.Count(guest, seat, "phone", 30);
    tables.Count(heir, SeatOf(heir, "day").id, "phone", 5);
    tables.Inherit(guest, heir);
    EXPECT_TRUE(tables.SeatsOf(guest).empty());
    EXPECT_EQ(Points(heir), 35);
    EXPECT_EQ(tables.Describe(tables.SeatsOf(heir).at(0), "phone")["own"].Whole(), 5);
    for (int i = 0; i < 2; ++i) {  // the phone hadn't sent them yet
        tables.Count(heir, seat, "phone", 42);
        EXPECT_EQ(Points(heir), 47);
    }
}

TEST_F(TablesTest, FindTheTableByTheMomentOfAWinUnlessTheClockIsQuiteWrong) {
    const std::int64_t now = engine::Clock::Now();
    tables.CountWhatWasWonAt(now - Day, guest, "day", "phone", 10);
    EXPECT_LT(tables.SeatsOf(guest).at(0).sitting.end, now);
    for (const int days : {400, -400}) {
        const Player late = Players(book).Add();
        tables.CountWhatWasWonAt(now + days * Day, late, "day", "phone", 20);
        EXPECT_GT(tables.SeatsOf(late).at(0).sitting.end, now) << days;
    }
    // Two such wins add up, and the same one told twice doesn't.
    for (const int second : {1, 2, 2}) {
        tables.CountWhatWasWonAt(now - Day + second, guest, "day", "phone", 10);
    }
    EXPECT_EQ(Points(guest), 30);
}

TEST_F(TablesTest, CountOnlyTheBestRunWhereTheyAreTold) {
    tables.Count(guest, SeatOf(guest, "_sAnimal").id, "phone", 40);
    const std::string seat = tables.SeatsOf(guest).at(0).id;
    tables.Count(guest, seat, "tablet", 55);
    tables.Count(guest, seat, "phone", 50);
    EXPECT_EQ(Points(guest), 55);
}

// What the people of the town win is weighed so that it tickles and doesn't hurt.
TEST_F(TablesTest, SeatWhoPlaysALotAboveWhoPlaysALittle) {
    std::istringstream told(SeatTrial::Tell(book, 20));
    int lines = 0;
    for (std::string line; std::getline(told, line); ++lines) {
        std::istringstream words(line);
        std::string type;
        int levels = 0;
        words >> type >> levels;
        const std::vector<int> places{std::istream_iterator<int>(words), {}};
        ASSERT_EQ(places.size(), 20);
        const double average = std::accumulate(places.begin(), places.end(), 0.0) / 20;
        if (levels == 5) {
            EXPECT_GE(average, 5) << line;
            EXPECT_LE(average, 15) << line;
        } else if (levels == 20) {
            EXPECT_LE(average, 3) << line;
        }
    }
    EXPECT_GE(lines, 3 * 8);
}

TEST_F(TablesTest, AddUpWhatTheMembersOfATeamWin) {
    engine::Clock::UseVirtual(static_cast<double>(Monday + 4 * Day + 12 * Hour));
    Teams teams(book);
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

    // Anna signs in to an account that has no team.
    const std::string annas = mine(anna)["id"].Text();
    const Player heir = Players(book).Add();
    teams.Inherit(anna, heir);
    tables.Inherit(anna, heir);
    EXPECT_EQ(mine(heir)["su"].Whole(), 5000);

    // What Ben has won stays with them, and he begins anew.
    const std::string before = mine(ben)["id"].Text();
    teams.SitDown(ben, *teams.WithId(Town::FirstId + 1));
    EXPECT_EQ(mine(heir)["s"].Whole(), 12000);
    EXPECT_EQ(mine(ben)["su"].Whole(), 0);
    EXPECT_NE(mine(ben)["id"].Text(), before);

    // Her phone hadn't sent these yet.
    tables.Count(heir, annas, "phone", 6000);
    EXPECT_EQ(mine(heir)["su"].Whole(), 6000);
}

TEST_F(TablesTest, GiveOneGiftToWhoHasWonForSeveralTeams) {
    Teams teams(book);
    const auto winFor = [&](std::int64_t blanket) {
        ASSERT_TRUE(teams.SitDown(guest, *teams.WithId(Town::FirstId + blanket)));
        tables.Count(guest, SeatOf(guest, "_team").id, "phone", 10);
    };
    const std::int64_t now = engine::Clock::Now();
    winFor(1);
    winFor(2);
    engine::Clock::UseVirtual(static_cast<double>(Monday + 8 * Day));
    const std::vector<Tables::Seat> seats = tables.SeatsOf(guest);
    ASSERT_EQ(seats.size(), 1);
    EXPECT_EQ(seats[0].team, Town::FirstId + 2);
    tables.Take(seats[0]);
    EXPECT_TRUE(tables.SeatsOf(guest).empty());

    // Nor is there another one for who goes on to the next team with the gift.
    engine::Clock::UseVirtual(static_cast<double>(now));
    winFor(3);
    EXPECT_TRUE(tables.SeatsOf(guest).empty());
}

TEST_F(TablesTest, CountNothingForATeamOfOthers) {
    Teams teams(book);
    ASSERT_TRUE(teams.SitDown(guest, *teams.WithId(Town::FirstId + 1)));
    ASSERT_TRUE(teams.SitDown(heir, *teams.WithId(Town::FirstId + 2)));
    std::string forged = SeatOf(heir, "_team").id;
    const std::string own = SeatOf(guest, "_team").id;
    forged = own.substr(0, own.rfind('-')) + forged.substr(forged.rfind('-'));
    tables.Count(guest, forged, "phone", 5000);
    engine::Clock::UseVirtual(static_cast<double>(Monday + 8 * Day));  // when gifts are given
    EXPECT_TRUE(tables.SeatsOf(guest).empty());
}

// What a team must win together brings nothing when it hasn't.
TEST_F(TablesTest, GiveNothingForATargetThatWasMissed) {
    const Player alone = Players(book).Add();
    Teams(book).Found(alone, {.name = "Teacups"});
    const auto stateAfter = [&](int points) {
        engine::Clock::UseVirtual(static_cast<double>(Monday + 20 * Hour));
        tables.Count(alone, SeatOf(alone, "_teamChest").id, "phone", points);
        engine::Clock::UseVirtual(static_cast<double>(Monday + 4 * Day + 12 * Hour));
        return tables.Describe(tables.SeatsOf(alone).at(0), "phone")["st"].Text();
    };
    EXPECT_EQ(stateAfter(99), "taken");
    EXPECT_EQ(stateAfter(100), "end");
}

// A team that is founded once the eights are drawn cooks against the town. From the second round on
// it has nothing to win.
TEST_F(TablesTest, LetTeamsIntoTheCupDuringItsFirstRound) {
    Teams teams(book);
    const auto isIn = [&](const char* name) {
        const Player founder = Players(book).Add();
        const Team team = teams.Found(founder, {.name = name});
        const bool hasSeat = std::ranges::any_of(
            tables.FreeFor(founder),
            [](const Tables::Seat& seat) { return seat.sitting.kind.type == "_teamCup"; });
        return hasSeat && Cup(book, tables, *tables.CupRound()).BattlesOf(team.id, 1).size() == 4;
    };
    EXPECT_TRUE(isIn("Teacups"));
    EXPECT_TRUE(isIn("Forks"));
    engine::Clock::UseVirtual(static_cast<double>(Monday + Day + 12 * Hour));
    EXPECT_FALSE(isIn("Spoons"));
    engine::Clock::Advance(7 * Day);  // at the next one nobody has looked yet
    EXPECT_FALSE(isIn("Plates"));
}

// What was won in the round that is lost still counts there, however late it comes.
TEST_F(TablesTest, LetNobodyWinALaterRoundOfTheCupWhoseTeamIsOut) {
    Teams(book).Found(guest, {.name = "Teacups"});
    const std::int64_t first = engine::Clock::Now();
    engine::Clock::UseVirtual(static_cast<double>(Monday + Day + 12 * Hour));
    tables.CountWhatWasWonAt(engine::Clock::Now(), guest, "_teamCup", "phone", 9000);
    EXPECT_TRUE(tables.SeatsOf(guest).empty());
    const engine::Json out = tables.Describe(SeatOf(guest, "_teamCup"), "phone");
    EXPECT_EQ(out["st"].Text(), "taken");
    EXPECT_EQ(out["lr"].Whole(), 1);
    EXPECT_EQ(out["te"].Whole(), 1);
    tables.CountWhatWasWonAt(first, guest, "_teamCup", "phone", 1);
    ASSERT_EQ(tables.SeatsOf(guest).size(), 1);
    EXPECT_EQ(tables.Describe(tables.SeatsOf(guest)[0], "phone")["lr"].Whole(), 1);
}

}  // namespace server
