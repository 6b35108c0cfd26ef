#include "social/teams/chat/UIChatMessageItem.h"

#include "core/util/DateTimeUtils.h"
#include "engine/base/Clock.h"
#include "social/profile/ShowFace.h"
#include "social/teams/TeamsController.h"
#include "ui/toolkit/IfThere.h"

namespace social {

FIELDS(UIChatMessageItem, playerNameText, avatarIcon, timeText, removeState)
METHODS(UIChatMessageItem, OnClickMessage, OnClickRemoveMessage)

// By the player's own clock: "14:02".
static std::string TimeOf(const ChatMessageItem& message) {
    const std::int64_t time = message.time / 1000;
    return core::DateTimeUtils::GetFormattedString(
        "{0:D2}:{1:D2}", (time + engine::Clock::ZoneOffset(time)) % engine::Clock::Day);
}

void UIChatMessageItem::Show(const ChatMessageItem& shown) {
    message = shown;
    ui::SetTextIfThere(timeText, TimeOf(message));
    ui::SetActiveIfThere(removeState, false);
    Object().SetActive(UpdateMessage());
}

bool UIChatMessageItem::IsByPlayer() const {
    return std::to_string(message.userId) == TeamsController::Instance().ServerId();
}

void UIChatMessageItem::ShowSender(const std::string& name, int avatar,
                                   const std::string& friendId) {
    ShowBesideFace(IsByPlayer() ? NameOrYou(name) : NameOrSomebody(name), avatar, friendId);
}

void UIChatMessageItem::ShowBesideFace(const std::string& text, int avatar,
                                       const std::string& friendId) {
    ui::SetTextIfThere(playerNameText, text);
    if (avatarIcon) {
        ShowFace(*avatarIcon, avatar, friendId);
    }
}

void UIChatMessageItem::OnClickMessage() {
    const bool wasShown = !removeState || removeState->IsOn();
    OnChosen();
    ui::SetActiveIfThere(removeState, !wasShown);
}

void UIChatMessageItem::OnClickRemoveMessage() {
    TeamsController::Instance().DeleteChatMessage(message.id);
}

}  // namespace social
