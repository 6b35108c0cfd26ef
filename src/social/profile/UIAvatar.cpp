#include "social/profile/UIAvatar.h"

#include "social/profile/AvatarContainer.h"
#include "ui/toolkit/IfThere.h"

namespace social {

FIELDS(UIAvatar, image, avatarSelection, lockMark)
METHODS(UIAvatar, Choose)

void UIAvatar::OnOriginSet() {
    const bool isAvailable = Origin()->IsAvailable();
    image->picture = Origin()->imageLink;
    image->colour = engine::Colour().WithAlpha(isAvailable ? 1.f : 0.45f);
    ui::SetActiveIfThere(lockMark, !isAvailable);
}

void UIAvatar::Choose() {
    if (auto* avatars = Object().FindAbove<AvatarContainer>()) {
        avatars->OnAvatarClick(*this);
    }
}

}  // namespace social
