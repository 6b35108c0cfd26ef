#pragma once

#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "social/teams/ChatMessageItem.h"

namespace social {

// What somebody in the team has said or done. Each kind has a class, and a look of its own in
// TeamMessages.asset.
class UIChatMessageItem : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Label> playerNameText;  // these may be missing
    engine::Ref<engine::Image> avatarIcon;
    engine::Ref<engine::Label> timeText;
    engine::Ref<engine::SceneObject> removeState;  // with it the player takes it back

    engine::Event<> OnChosen;

    const ChatMessageItem& Message() const { return message; }
    void Show(const ChatMessageItem& shown);  // also when it has changed

    void OnClickMessage();
    void OnClickRemoveMessage();

protected:
    bool IsByPlayer() const;  // who reads it
    // False: there is nothing to see of it.
    virtual bool UpdateMessage() = 0;
    void ShowSender(const std::string& name, int avatar, const std::string& friendId);
    // Of any length: a whole sentence, say.
    void ShowBesideFace(const std::string& text, int avatar, const std::string& friendId);

private:
    ChatMessageItem message;
};

}  // namespace social
