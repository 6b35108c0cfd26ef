#include "social/teams/chat/UIChatMessageItem.h"

namespace social {

// As it was typed.
class UIChatTextMessageItem : public UIChatMessageItem {
    REFLECTED(UIChatMessageItem)

    engine::Ref<engine::Label> messageText;

protected:
    bool UpdateMessage() override {
        ShowSender(Message().name, Message().aid, Message().fb);
        messageText->SetText(Message().text);
        return true;
    }
};

FIELDS(UIChatTextMessageItem, messageText)

}  // namespace social
