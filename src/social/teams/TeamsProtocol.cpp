#include "social/teams/TeamsProtocol.h"

namespace social {

FIELDS(CreateTeamData, name, aid, d, tt, ml)
FIELDS(TeamRequestData, teamId)
FIELDS(KickMemberData, userId)
FIELDS(AddMemberRequestData, userId, isConfirm)
FIELDS(FindTeamData, teamName)
FIELDS(ChatMessageRequestData, subject, text, teamId)
FIELDS(ChatMessageEditData, id, text, type)
FIELDS(ChatMessageDeleteData, id)
FIELDS(ChatCheckNewMessageRequestData, teamId, lastMessageTime)
FIELDS(ChatMessagesResponseData, messages, lastMessageTime)

}  // namespace social
