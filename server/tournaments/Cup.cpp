#include "server/tournaments/Cup.h"

#include <algorithm>
#include <set>

#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "server/game/EventWeeks.h"
#include "server/teams/TeamView.h"

namespace server {

using engine::Json;

static constexpr std::ptrdiff_t Eight = 8;

Cup::Cup(engine::Database& book, Tables& tables, const TablePlan::Sitting& round)
    : book(book),
      tables(tables),
      kind(round.kind),
      start(round.start - (round.kind.round - 1) * engine::Clock::Day) {
    book.Make("CREATE TABLE IF NOT EXISTS cup_teams (start INTEGER, place INTEGER, team INTEGER);");
}

TablePlan::Sitting Cup::Sitting(int round) const {
    TablePlan::Sitting sitting{kind, start + (round - 1) * engine::Clock::Day,
                               start + round * engine::Clock::Day};
    sitting.kind.round = round;
    return sitting;
}

// --- who cooks against whom

// Maybe long after it has begun: then not with teams that came too late.
void Cup::Draw() {
    std::vector<std::int64_t> teams;
    for (const Team& team : Teams(book).All()) {
        if (Teams(book).WasThere(team, Sitting(1).end)) {
            teams.push_back(team.id);
        }
    }
    engine::Random chance(static_cast<std::uint64_t>(start));
    chance.Shuffle(teams);
    for (std::size_t place = 0; place < teams.size(); ++place) {
        Enter(place, teams[place]);
    }
}

void Cup::Enter(std::size_t place, std::int64_t team) {
    book.Run("INSERT INTO cup_teams VALUES (?, ?, ?)",
             {start, static_cast<std::int64_t>(place), team});
}

std::vector<std::int64_t> Cup::EightWith(std::int64_t team) {
    const auto drawn = [this] {
        return book.Ask("SELECT team FROM cup_teams WHERE start = ? ORDER BY place", {start});
    };
    if (drawn().empty()) {
        Draw();
    }
    std::vector<std::int64_t> all;
    for (const Json& row : drawn()) {
        all.push_back(row["team"].Whole());
    }
    const bool isNew = std::ranges::count(all, team) == 0;
    if (isNew && engine::Clock::Now() >= Sitting(1).end) {
        return {};
    }
    if (isNew) {
        Enter(all.size(), team);
        all.push_back(team);
    }
    const auto place = std::ranges::find(all, team);
    const auto first = all.begin() + (place - all.begin()) / Eight * Eight;
    std::vector<std::int64_t> eight(first, std::min(first + Eight, all.end()));
    for (const std::int64_t other : all) {  // the town's cook in several places
        if (std::ssize(eight) < Eight && other >= Town::FirstId &&
            std::ranges::count(eight, other) == 0) {
            eight.push_back(other);
        }
    }
    return eight;
}

std::vector<Cup::Battle> Cup::BattlesOf(std::int64_t team, int round) {
    const TablePlan::Sitting sitting = Sitting(round);
    if (engine::Clock::Now() < sitting.start) {
        return {};
    }
    std::vector<std::int64_t> cooks;
    if (round == 1) {
        cooks = EightWith(team);
    } else {
        for (const Battle& before : BattlesOf(team, round - 1)) {
            cooks.push_back(before.winner);
        }
    }
    std::vector<Battle> battles;
    for (std::size_t i = 0; i + 1 < cooks.size(); i += 2) {
        Battle battle{.teams = {cooks[i], cooks[i + 1]}};
        for (std::size_t side : {0, 1}) {
            battle.points[side] = tables.PointsOfTeam(sitting, battle.teams[side]);
        }
        if (engine::Clock::Now() >= sitting.end) {
            battle.winner = battle.teams[battle.points[0] >= battle.points[1] ? 0 : 1];
        }
        battles.push_back(battle);
    }
    return battles;
}

bool Cup::IsOut(std::int64_t team) {
    const int lost = LostRound(team);
    return EightWith(team).empty() || (lost != 0 && lost < kind.round);
}

int Cup::LostRound(std::int64_t team) {
    for (int round = 1; round <= Rounds; ++round) {
        for (const Battle& battle : BattlesOf(team, round)) {
            const bool isTheirs = std::ranges::count(battle.teams, team) > 0;
            if (isTheirs && battle.winner != 0 && battle.winner != team) {
                return round;
            }
        }
    }
    return 0;
}

// --- the board

Json Cup::Describe(Call& call, std::int64_t team) {
    Json board = Json::Object();
    std::set<std::int64_t> cooks;
    for (int round = 1; round <= Rounds; ++round) {
        Json battles = Json::List();
        for (const Battle& battle : BattlesOf(team, round)) {
            Json told = Json::Object({{"wtid", battle.winner}});
            for (std::size_t side : {0, 1}) {
                cooks.insert(battle.teams[side]);
                told.Set("t" + std::to_string(side),
                         Json::Object({{"tid", battle.teams[side]},
                                       {"s", battle.points[side]},
                                       {"w", std::int64_t{battle.winner == battle.teams[side]}}}));
            }
            battles.Add(told);
        }
        board.Set("r" + std::to_string(round), battles);
    }
    Json teams = Json::List();
    for (const std::int64_t id : cooks) {
        if (const std::optional<Team> known = Teams(book).WithId(id)) {
            const Json view = TeamView::Of(call, *known);
            teams.Add(Json::Object({{"tid", id}, {"n", view["name"]}, {"a", view["aid"]}}));
        }
    }
    board.Set("teams", teams);
    return board;
}

// Without a team or a cup there is no board.
static const Command cupBoard("tournament.cuplb", Who::Player, [](Call& call) -> Reply {
    Tables tables(*call.book);
    const std::optional<Team> team = Teams(*call.book).Of(*call.player);
    const std::optional<TablePlan::Sitting> round = tables.CupRound();
    return team && round ? Cup(*call.book, tables, *round).Describe(call, team->id)
                         : Json::Object();
});

// The one in which that seat was: it may be over for long.
static const Command cupBoardByKey("tournament.cuplb-by-key", Who::Player, [](Call& call) -> Reply {
    Tables tables(*call.book);
    const std::optional<Tables::Seat> seat = tables.Find(*call.player, call.data["key"].Text());
    return seat && seat->sitting.kind.round > 0
               ? Cup(*call.book, tables, seat->sitting).Describe(call, seat->team)
               : Json::Object();
});

}  // namespace server
