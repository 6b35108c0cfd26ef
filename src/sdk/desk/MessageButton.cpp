/*
 * Fills one row of a conversation. A message with stars shows just those, any other shows its text
 * on the right or the left. Name, date and photo are set in both cases. The side is not stored in
 * the message: it follows from its role and the table in _messageRoleData.
 */
#include "sdk/desk/MessageButton.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"

namespace sdk {

FIELDS(MessageButton, FIELD_AS(_rightOrientation, "mine"), FIELD_AS(_messageRight, "myText"),
       FIELD_AS(_leftOrientation, "theirs"), FIELD_AS(_messageLeft, "theirText"),
       FIELD_AS(_name, "name"), FIELD_AS(_date, "date"), FIELD_AS(_agentPhoto, "photo"),
       FIELD_AS(_fillStarsIcons, "stars"), FIELD_AS(_messageRoleData, "sides"))

void MessageButton::SetData(EmojiService& emoji, const SupportRow& row, Click) {
    // A cast to a reference throws std::bad_cast when the row holds other data, so rows given to
    // this button must carry MessageButtonData.
    const auto& message = dynamic_cast<const MessageButtonData&>(*row.data);
    const bool isMine = IsOnTheRight(message.role);
    _fillStarsIcons->Object().SetActive(message.stars > 0);
    _fillStarsIcons->Show(message.stars);
    _rightOrientation->SetActive(message.stars == 0 && isMine);
    _leftOrientation->SetActive(message.stars == 0 && !isMine);
    (isMine ? _messageRight : _messageLeft)->SetText(emoji, message.title);
    _name->SetText(message.name);
    _date->SetText(GetDateText(message.date));
    _agentPhoto->image = message.photo;
}

bool MessageButton::IsOnTheRight(MessageRole role) const {
    return std::ranges::any_of(_messageRoleData, [role](const MessageRoleData& side) {
        // A role that no right-hand entry lists goes to the left, and so does every role if the
        // table is empty.
        return side.isRightOrientation && std::ranges::count(side.roles, role) > 0;
    });
}

}  // namespace sdk
