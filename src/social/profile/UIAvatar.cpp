#include "social/profile/UIAvatar.h"

#include "account/FacebookActions.h"
#include "account/friends/FacebookAvatars.h"
#include "settings/avatars/ProfileAvatarsDatabase.h"
#include "social/profile/AvatarContainer.h"
#include "social/profile/UIAvatarMask.h"
#include "ui/toolkit/IfThere.h"

namespace social {

using account::FacebookActions;

FIELDS(UIAvatar, image, avatarSelection, lockMark)
METHODS(UIAvatar, Choose)

void UIAvatar::OnOriginSet() {
    const bool isAvailable = Origin()->IsAvailable();
    const bool isOfFriends = Id() == settings::ProfileAvatarsDatabase::SocialAvatar;
    image->picture = isOfFriends && FacebookActions::IsFacebookLoggedIn()
                         ? account::FacebookAvatars::GetAvatar(FacebookActions::GetUserId())
                         : Origin()->imageLink;
    image->Object().GetOrAdd<UIAvatarMask>();
    image->colour = engine::Colour().WithAlpha(isAvailable ? 1.f : 0.45f);
    ui::SetActiveIfThere(lockMark, !isAvailable);
}

void UIAvatar::Choose() {
    if (auto* avatars = Object().FindAbove<AvatarContainer>()) {
        avatars->OnAvatarClick(*this);
    }
}

}  // namespace social
