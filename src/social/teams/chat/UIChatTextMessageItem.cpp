#include "sdk/emoji/TextManager.h"
#include "social/teams/chat/UIChatTab.h"

namespace social {

// As it was typed.
class UIChatTextMessageItem : public UIChatMessageItem {
    REFLECTED(UIChatMessageItem)

    engine::Ref<sdk::TextManager> messageText;

protected:
    bool UpdateMessage() override {
        ShowSender(Message().name, Message().aid, Message().fb);
        messageText->SetText(Object().FindAbove<UIChatTab>()->emoji, Message().text);
        return true;
    }
};

FIELDS(UIChatTextMessageItem, messageText)

}  // namespace social
