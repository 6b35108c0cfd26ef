#pragma once

#include <array>
#include <cstdint>
#include <vector>

#include "server/Command.h"
#include "server/tournaments/Tables.h"

namespace server {

// The cup of teams: eight of them cook against each other in three rounds, one a day. Each round is
// a table of its own, and who has won more there cooks on. The eights are drawn when somebody first
// looks; where real teams are missing, the town's blankets cook. A team that is founded during the
// first round takes the place of one of those, and a later one waits for the next cup.
class Cup {
public:
    static constexpr int Rounds = 3;

    struct Battle {
        std::array<std::int64_t, 2> teams{};
        std::array<std::int64_t, 2> points{};
        std::int64_t winner = 0;  // 0: it isn't decided
    };

    Cup(engine::Database& book, Tables& tables, const TablePlan::Sitting& round);

    // Of the eight with this team. Empty: the round hasn't begun, or the team isn't in the cup.
    std::vector<Battle> BattlesOf(std::int64_t team, int round);
    int LostRound(std::int64_t team);  // 0: none yet
    bool IsOut(std::int64_t team);     // it has lost before this round, or came too late

    engine::Json Describe(Call& call, std::int64_t team);

private:
    std::vector<std::int64_t> EightWith(std::int64_t team);
    void Draw();
    void Enter(std::size_t place, std::int64_t team);
    TablePlan::Sitting Sitting(int round) const;

    engine::Database& book;
    Tables& tables;
    TablePlan::Kind kind;
    std::int64_t start;  // of the first round
};

}  // namespace server
