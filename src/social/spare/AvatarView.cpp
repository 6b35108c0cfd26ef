#include "social/spare/AvatarView.h"

#include "core/util/Settings.h"
#include "settings/GameSettings.h"
#include "settings/avatars/ProfileAvatarsDatabase.h"

namespace social {

FIELDS(AvatarView, avatar)

void AvatarView::UpdateAvatar(int avatarId) const {
    if (const auto& avatars = core::Settings::Get<settings::GameSettings>().avatarsSettings) {
        avatars->UpdateAvatar(avatarId, "", avatar.Get());
    }
}

}  // namespace social
