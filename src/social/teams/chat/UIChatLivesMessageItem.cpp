#include "engine/base/FindIn.h"
#include "social/teams/TeamsController.h"
#include "social/teams/chat/UIChatMessageItem.h"
#include "ui/toolkit/IfThere.h"

namespace social {

// Somebody is out of lives. Each heart is one who has helped; when all are full, the server sends a
// life. The player's own request has no buttons.
class UIChatLivesHelpMessageItem : public UIChatMessageItem {
    REFLECTED(UIChatMessageItem)

    engine::Refs<engine::Image> hearts;
    engine::Ref<engine::SceneObject> helpReadyButton;
    engine::Ref<engine::SceneObject> helpNotReadyButton;  // the player has helped

    void OnHelpButtonClick() {
        TeamsController::Instance().Help(Message());
        if (const auto* helped = engine::FindIn(TeamsController::Instance().ChatMessages(),
                                                Message().id, &ChatMessageItem::id)) {
            Show(*helped);
        }
    }
    void OnHelpNotReadyButtonClick() { TeamsController::ShowHint("Teams.Chat.AlreadyHelped"); }

protected:
    bool UpdateMessage() override {
        const auto asked = Message().Read<ChatRequestLivesData>();
        ShowSender(asked.n, asked.aid, asked.fb);
        for (int i = 0; i < static_cast<int>(hearts.size()); ++i) {
            hearts[static_cast<std::size_t>(i)]->picture =
                i < asked.th ? "shared:ui/heart" : "shared:ui/heart-empty";
        }
        const TeamsController& teams = TeamsController::Instance();
        const bool canHelp = teams.CanHelp(Message());
        ui::SetActiveIfThere(helpReadyButton, canHelp);
        ui::SetActiveIfThere(helpNotReadyButton, !canHelp);
        return asked.th < teams.teamHelpsToGetLives;
    }
};

FIELDS(UIChatLivesHelpMessageItem, hearts, helpReadyButton, helpNotReadyButton)
METHODS(UIChatLivesHelpMessageItem, OnHelpButtonClick, OnHelpNotReadyButtonClick)

}  // namespace social
