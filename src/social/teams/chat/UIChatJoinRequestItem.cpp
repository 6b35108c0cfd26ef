#include "core/localization/Language.h"
#include "engine/base/Format.h"
#include "social/teams/TeamReports.h"
#include "social/teams/TeamsController.h"
#include "social/teams/chat/UIChatJsonTextMessageItem.h"

namespace social {

// Somebody would like to sit down. Only the founder sees it, and decides.
class UIChatJoinRequestItem : public UIChatJsonTextMessageItem {
    REFLECTED(UIChatJsonTextMessageItem)

    void OnJoinButtonClick() {
        const TeamsController& teams = TeamsController::Instance();
        const MyTeamItem* team = teams.CurrentTeam();
        if (team && static_cast<int>(team->memberItems.size()) >= teams.maxTeamMembers) {
            TeamsController::ShowHint("Teams.Full");
        } else {
            Decide(true);
        }
    }
    void OnDenyButtonClick() { Decide(false); }

protected:
    bool UpdateMessage() override {
        return UIChatJsonTextMessageItem::UpdateMessage() &&
               TeamsController::Instance().IsCreater();
    }

private:
    // The server takes the request away once it is decided. What it refuses comes back with the
    // next messages.
    void Decide(bool isWanted) {
        TeamsController::Instance().AddTeamMember(
            Message().id, std::to_string(Message().userId), isWanted,
            [asks = Message().Read<JoinedWantsChatUserData>(),
             isWanted](const AddMemberResponse& response) {
                const bool isDecided =
                    response.Status() == net::GameServerResponseStatus::Ok && response.data;
                const MyTeamItem* team = TeamsController::Instance().CurrentTeam();
                if (isDecided && team) {
                    TeamReports::Answered(*team, asks, isWanted);
                }
            });
        Object().SetActive(false);
    }
};

FIELDS(UIChatJoinRequestItem)
METHODS(UIChatJoinRequestItem, OnJoinButtonClick, OnDenyButtonClick)

}  // namespace social
