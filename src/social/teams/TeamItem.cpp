#include "social/teams/TeamItem.h"

#include <algorithm>

namespace social {

NAMES(TeamType, Opened, Closed)
FIELDS(TeamItem, FIELD_AS(id, "tid"), name, FIELD_AS(createrId, "ce"), FIELD_AS(badge, "aid"),
       FIELD_AS(description, "d"), FIELD_AS(language, "lg"), FIELD_AS(type, "tt"),
       FIELD_AS(minLevel, "ml"), FIELD_AS(membersCount, "mc"), FIELD_AS(rating, "pw"))
FIELDS(TeamMemberItem, id, name, aid, fb, level, teamHelps, teamStatus, FIELD_AS(online, "on"),
       FIELD_AS(lastOnline, "online"))
FIELDS(JoinRequestItem, id, name, fb, aid, level)
FIELDS(MyTeamItem, FIELD_AS(joinRequestItems, "jr"), FIELD_AS(memberItems, "members"))

const TeamMemberItem* MyTeamItem::Member(const std::string& id) const {
    const auto member = std::ranges::find_if(
        memberItems, [&id](const TeamMemberItem& one) { return std::to_string(one.id) == id; });
    return member == memberItems.end() ? nullptr : &*member;
}

}  // namespace social
