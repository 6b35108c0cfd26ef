#include "social/spare/UIAvatarInfoPopup.h"

namespace social {

FIELDS(UIAvatarInfoPopup, _description)

void UIAvatarInfoPopup::OpenPopup(const settings::AvatarItem& avatar) {
    OpenPopup();
    _description->SetText(avatar.key.ToString());
}

}  // namespace social
