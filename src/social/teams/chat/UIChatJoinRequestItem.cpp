#include "core/localization/Language.h"
#include "engine/base/Format.h"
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
    void Decide(bool isWanted) {
        TeamsController& teams = TeamsController::Instance();
        teams.AddTeamMember(Message().id, std::to_string(Message().userId), isWanted);
        teams.DeleteChatMessage(Message().id);
        Object().SetActive(false);
    }
};

FIELDS(UIChatJoinRequestItem)
METHODS(UIChatJoinRequestItem, OnJoinButtonClick, OnDenyButtonClick)

}  // namespace social
