#include "social/profile/ShowFace.h"

#include "core/localization/Language.h"
#include "core/util/Settings.h"
#include "engine/scene/SceneObject.h"
#include "settings/GameSettings.h"
#include "settings/avatars/ProfileAvatarsDatabase.h"
#include "social/profile/UIAvatarMask.h"

namespace social {

void ShowFace(engine::Image& image, int avatar, const std::string& friendId) {
    if (const auto* faces = core::Settings::Get<settings::GameSettings>().avatarsSettings.Get()) {
        faces->UpdateAvatar(avatar, friendId, &image);
        image.Object().GetOrAdd<UIAvatarMask>();
    }
}

std::string NameOrSomebody(const core::OthersName& name) {
    return name.empty() ? core::Language::Get("LivesInbox.Somebody", "Facebook")
                        : std::string(name);
}

std::string NameOrYou(const std::string& name) {
    return name.empty() ? core::Language::Get("LivesInbox.You", "Facebook") : name;
}

}  // namespace social
