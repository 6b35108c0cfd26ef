#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "net/gameserver/BaseServerResponse.h"
#include "net/gameserver/JSONUtilityData.h"
#include "social/teams/ChatMessageItem.h"
#include "social/teams/TeamItem.h"
#include "social/teams/TeamsGameServerConstants.h"

namespace social {

// --- what the server is asked

class CreateTeamData : public net::JSONUtilityData {
    REFLECTED()
    std::string name;
    int aid = 0;    // the badge
    std::string d;  // the description
    int tt = 0;     // a TeamType
    int ml = 0;     // the least level of members
};
using UpdateTeamData = CreateTeamData;

class TeamRequestData : public net::JSONUtilityData {
    REFLECTED()
    int teamId = 0;
};

class KickMemberData : public net::JSONUtilityData {
    REFLECTED()
    std::string userId;
};

class AddMemberRequestData : public net::JSONUtilityData {
    REFLECTED()
    std::string userId;
    bool isConfirm = false;
};

class FindTeamData : public net::JSONUtilityData {
    REFLECTED()
    std::string teamName;  // a part of it, "id:42", or a constant of TeamsController
};

class ChatMessageRequestData : public net::JSONUtilityData {
    REFLECTED()
    std::string subject;
    std::string text;
    int teamId = 0;  // 0: the player's own
};

class ChatMessageEditData : public net::JSONUtilityData {
    REFLECTED()
    int id = 0;
    std::string text;
    std::string type;  // "giftHelp" or "askHelp"
};

class ChatMessageDeleteData : public net::JSONUtilityData {
    REFLECTED()
    int id = 0;
};

class ChatCheckNewMessageRequestData : public net::JSONUtilityData {
    REFLECTED()
    int teamId = 0;
    std::int64_t lastMessageTime = 0;
};

// --- what it says

struct ChatMessagesResponseData {
    REFLECTED()
    std::vector<ChatMessageItem> messages;
    std::int64_t lastMessageTime = 0;
};

using MyTeamResponse = net::GameServerResponse<MyTeamItem>;
using TeamJoinResponse = net::GameServerResponse<int>;  // 1: a closed team has noted the request
using TeamMembersResponse = net::GameServerResponse<std::vector<TeamMemberItem>>;
using AddMemberResponse = net::GameServerResponse<bool>;  // false: that was decided before
using TeamsResponse = net::GameServerResponse<std::vector<TeamItem>>;
using ChatMessagesResponse = net::GameServerResponse<ChatMessagesResponseData>;
using ChatCheckNewMessagesResponse = net::GameServerResponse<bool>;

}  // namespace social
