#pragma once

#include "server/Command.h"
#include "server/teams/Teams.h"

namespace server {

// Teams as whoever is calling hears of them: the town's in their language.
struct TeamView {
    static engine::Json Of(Call& call, const Team& team);
    static engine::Json Members(Call& call, const Team& team);
};

}  // namespace server
