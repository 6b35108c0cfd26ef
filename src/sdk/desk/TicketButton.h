#pragma once

#include <string>

#include "sdk/desk/SupportButton.h"
#include "sdk/emoji/TextManager.h"

namespace sdk {

// A letter in the list of them: its subject, and what was written last.
class TicketButton : public SupportButton {
    REFLECTED(SupportButton)
    engine::Ref<TextManager> _title;
    engine::Ref<TextManager> _lastMessage;
    engine::Ref<engine::Label> _date;
    engine::Ref<engine::SceneObject> _unreadIcon;  // while there are answers that nobody has read
    engine::Ref<engine::Label> _unreadCount;

    void SetData(EmojiService& emoji, const SupportRow& row, Click onClick) override;

    static SupportRow RowOf(const Ticket& ticket);
    static std::string NumberText(int number);  // "Letter #31"
};

}  // namespace sdk
