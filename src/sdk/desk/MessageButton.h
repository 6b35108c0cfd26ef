#pragma once

#include <string>
#include <vector>

#include "engine/canvas/RawImage.h"
#include "sdk/desk/Stars.h"
#include "sdk/desk/SupportButton.h"
#include "sdk/emoji/TextManager.h"

namespace sdk {

// One message of a letter, on the side of whoever wrote it, or the stars that the player has given.
class MessageButton : public SupportButton {
    REFLECTED(SupportButton)
    engine::Ref<engine::SceneObject> _rightOrientation;
    engine::Ref<TextManager> _messageRight;
    engine::Ref<engine::SceneObject> _leftOrientation;
    engine::Ref<TextManager> _messageLeft;
    engine::Ref<engine::Label> _name;
    engine::Ref<engine::Label> _date;
    engine::Ref<engine::RawImage> _agentPhoto;
    engine::Ref<Stars> _fillStarsIcons;
    std::vector<MessageRoleData> _messageRoleData;

    void SetData(EmojiService& emoji, const SupportRow& row, Click onClick) override;

private:
    bool IsOnTheRight(MessageRole role) const;
};

}  // namespace sdk
