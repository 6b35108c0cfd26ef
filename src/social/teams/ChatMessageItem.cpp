#include "social/teams/ChatMessageItem.h"

#include <algorithm>

namespace social {

FIELDS(ChatMessageItem, id, FIELD_AS(time, "t"), FIELD_AS(subject, "s"), FIELD_AS(text, "m"),
       FIELD_AS(userId, "uid"), name, fb, aid)
FIELDS(ChatUserData, n, fb, lvl, aid)
FIELDS(JoinedWantsChatUserData, d, t)
FIELDS(ChatRequestLivesData, n, fb, aid, th, used, helps)

static bool HasHelped(const ChatRequestLivesData& request, const std::string& userId) {
    return std::ranges::find(request.helps, userId) != request.helps.end();
}

void ChatRequestLivesData::Help(const std::string& userId) {
    if (!HasHelped(*this, userId)) {
        helps.push_back(userId);
        ++th;
    }
}

bool ChatRequestLivesData::CanHelp(const std::string& userId, int maxTeamHelpCount) const {
    return !used && th < maxTeamHelpCount && !HasHelped(*this, userId);
}

}  // namespace social
