#include "social/teams/windows/ShowFace.h"

#include "core/util/Settings.h"
#include "settings/GameSettings.h"
#include "settings/avatars/ProfileAvatarsDatabase.h"

namespace social {

void ShowFace(engine::Image& image, int avatar, const std::string& friendId) {
    if (const auto* faces = core::Settings::Get<settings::GameSettings>().avatarsSettings.Get()) {
        faces->UpdateAvatar(avatar, friendId, &image);
    }
}

}  // namespace social
