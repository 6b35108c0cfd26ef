#pragma once

#include <string>

#include "analytics/AnalyticsBaseParameters.h"

namespace analytics {

// A team of players, as reports know it.
struct TeamReport : AnalyticsBaseParameters {
    int typeTeam = 0;
    int teamId = 0;
    int raitingTeam = 0;
    int members = 0;
};

struct DTOCreateTeam : AnalyticsBaseParameters {
    int typeTeam = 0;
    int teamId = 0;
    int neededLevel = 0;
    int spentCreate = 0;  // coins
};

// The player has joined one, or asked for it.
struct DTOJoinTeam : TeamReport {
    static constexpr const char* JOINED_TO_OPEN = "joined_to_open";
    static constexpr const char* JOINED_TO_CLOSED = "joined_to_closed";
    static constexpr const char* REJECTED_TO_CLOSED = "rejected_to_closed";
    static constexpr const char* REQUESTED = "requested";

    static constexpr const char* GENERAL = "general";
    static constexpr const char* TOURNAMENT_WINDOW = "tournament_window";
    static constexpr const char* INVITED_BY_FRIEND = "invited_by_friend";
    static inline std::string triggeredByAction = GENERAL;  // what has led the player there

    std::string joinAction;
    std::string triggeredBy;
    int leaderUserId = 0;
};

struct DTOLeaveTeam : TeamReport {
    int quit = 0;
};

struct DTOInviteFriendToTeam : TeamReport {};

// A member asks for lives, or was given one.
struct DTORequestLives : TeamReport {
    static constexpr const char* REQUEST_LIVES = "request_lives";
    static constexpr const char* HELP_LIVE = "help_live";

    std::string actionId;
    int memberUserId = 0;
};

}  // namespace analytics
