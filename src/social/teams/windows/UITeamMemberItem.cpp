#include "social/teams/windows/UITeamMemberItem.h"

#include "account/GameServer.h"
#include "game/TextUtils.h"
#include "social/profile/ShowFace.h"
#include "social/teams/TeamsController.h"
#include "social/teams/windows/AskAboutTeam.h"

namespace social {

FIELDS(UITeamMemberItem, numberText, avatarIcon, memberNameText, lastOnlineText, statusImage,
       leaderIcon, teamHelpsText, levelText, deleteState)
METHODS(UITeamMemberItem, OnContentButtonClick, OnDeleteButonClick)

bool UITeamMemberItem::IsPlayer() const {
    return std::to_string(member.id) == TeamsController::Instance().ServerId();
}

static std::string LastVisit(const TeamMemberItem& member) {
    const std::int64_t now = account::GameServer::Instance().GetServerTime().value;
    return game::TextUtils::LastVisitToText(now - member.lastOnline / 1000);
}

void UITeamMemberItem::Show(const TeamMemberItem& shown) {
    if (member.id != shown.id) {
        DisableDeleteButtons();  // that was meant for somebody else
    }
    member = shown;
    Object().Need<engine::Image>().picture = IsPlayer() ? "shared:row-chosen" : "shared:row";
    memberNameText->SetText(IsPlayer() ? NameOrYou(member.name) : NameOrSomebody(member.name));
    numberText->SetText(std::to_string(Object().SiblingIndex() + 1));
    teamHelpsText->SetText(std::to_string(member.teamHelps));
    levelText->SetText(std::to_string(member.level));
    leaderIcon->SetActive(member.IsLeader());
    statusImage->SetActive(member.online && !IsPlayer());
    const bool isAway = !member.online && !IsPlayer();
    lastOnlineText->Object().SetActive(isAway);
    lastOnlineText->SetText(isAway ? LastVisit(member) : "");
    ShowFace(*avatarIcon, member.aid, member.fb);
}

void UITeamMemberItem::DisableDeleteButtons() {
    deleteState->SetActive(false);
}

// The founder sends away who sits with them; those of other teams stay.
void UITeamMemberItem::OnContentButtonClick() {
    OnChosen();
    const TeamsController& teams = TeamsController::Instance();
    deleteState->SetActive(teams.IsCreater() && !IsPlayer() &&
                           teams.CurrentTeam()->Member(std::to_string(member.id)));
}

void UITeamMemberItem::OnDeleteButonClick() {
    AskAboutTeam("Teams.AskKickMember",
                 [member = member] { TeamsController::Instance().KickTeamMember(member); });
}

}  // namespace social
