#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "engine/base/Database.h"
#include "engine/data/Fields.h"

namespace server {

// When which table stands, as content/tools/TournamentTables.txt tells.
class TablePlan {
public:
    struct Kind {
        REFLECTED()
        std::string type;
        int from = 0;  // days after the Monday
        int days = 1;
        int every = 7;
        int least = 0;  // points of the town's people for a level won
        int most = 0;
        bool ofTeams = false;  // they sit there, and what their members win adds up
        int target = 0;        // what a team must win together for its gift; 0: its place decides
        bool onlyBestRun = false;  // of all that a player has won, the most at once counts
        int round = 0;             // of the teams' cup, which has one a day: from 1 to 3
        int player = 0;            // what players win with a level on average, for SeatTrial

        std::string Fault() const;
    };
    // One time that a table stands, in seconds since 1970.
    struct Sitting {
        Kind kind;
        std::int64_t start = 0;
        std::int64_t end = 0;
    };

    REFLECTED()
    std::vector<Kind> kinds;

    static TablePlan Read(engine::Database& book);

    // Null: there is none of that type at that time.
    std::optional<Sitting> At(const std::string& type, std::int64_t time) const;
    std::vector<Sitting> AllAt(std::int64_t time) const;
    Sitting Number(int count, const Kind& kind) const;  // from 0 on

private:
    std::optional<Sitting> At(const Kind& kind, std::int64_t time) const;

    std::int64_t monday = 0;
};

}  // namespace server
