#pragma once

namespace social {

struct TeamsGameServerConstants {
    static constexpr const char* TEAMS_CREATE = "team.create";
    static constexpr const char* TEAMS_UPDATE = "team.update";
    static constexpr const char* TEAMS_MY = "team.my";
    static constexpr const char* TEAMS_EXIT = "team.exit";
    static constexpr const char* TEAMS_JOIN = "team.join";
    static constexpr const char* TEAMS_MEMBERS = "team.members";
    static constexpr const char* TEAMS_KICK = "team.kick";
    static constexpr const char* TEAMS_ADD = "team.add-member";
    static constexpr const char* TEAMS_FIND = "team.find";
    static constexpr const char* TEAMS_CHAT_SEND = "team.chat.send";
    static constexpr const char* TEAMS_CHAT_EDIT = "team.chat.edit";
    static constexpr const char* TEAMS_CHAT_DELETE = "team.chat.del";
    static constexpr const char* TEAMS_CHAT_MESSAGES = "team.chat.messages";
    static constexpr const char* TEAMS_CHAT_CHECK_NEW_MESSAGES = "team.chat.have-a-new-message";

    // Codes of refusals
    static constexpr int ERROR_USER_IS_NOT_IN_TEAM = 104;
    static constexpr int ERROR_FAILED_MIN_LEVEL = 105;
    static constexpr int ERROR_FAILED_MAX_LEVEL = 106;
    static constexpr int ERROR_USER_NOT_FOUND = 107;  // the player was sent away
    static constexpr int ERROR_TEAM_IS_FULL = 108;
};

}  // namespace social
