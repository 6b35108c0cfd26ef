#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "core/types/OthersText.h"
#include "engine/data/Fields.h"

namespace social {

enum class TeamType {
    Opened,  // whoever has the level sits down
    Closed   // one asks, and the founder decides
};

// A team as the server lists it.
struct TeamItem {
    REFLECTED()
    int id = -1;  // -1: none
    core::OthersName name;
    int createrId = 0;  // the founder, who leads it
    core::OthersText description;
    int minLevel = 0;
    int rating = 0;
    int membersCount = 0;
    int badge = 0;  // TeamsController::getBadge
    std::string language;

    TeamType Type() const { return type == 0 ? TeamType::Opened : TeamType::Closed; }
    void SetType(TeamType newType) { type = static_cast<int>(newType); }
    int BadgeIcon() const { return badge % 100; }
    int BadgeBack() const { return badge / 100; }

private:
    int type = 0;  // as the server has it: all but 0 are closed
};

struct TeamMemberItem {
    REFLECTED()
    int id = 0;
    core::OthersName name;
    std::string fb;  // who it is in the friends' network, or empty
    int aid = 0;     // the avatar
    int level = 0;
    int teamHelps = 0;  // lives given
    std::string teamStatus;
    bool online = false;
    std::int64_t lastOnline = 0;  // milliseconds since 1970

    bool IsLeader() const { return teamStatus == "1"; }
};

// Somebody who would like to sit down in a closed team.
struct JoinRequestItem {
    REFLECTED()
    int id = 0;
    core::OthersName name;
    std::string fb;
    int level = 0;
    int aid = 0;
};

// The player's own.
struct MyTeamItem : TeamItem {
    REFLECTED(TeamItem)
    std::vector<JoinRequestItem> joinRequestItems;
    std::vector<TeamMemberItem> memberItems;  // none while the server can't be reached

    const TeamMemberItem* Member(const std::string& id) const;  // null: there is none
};

}  // namespace social
