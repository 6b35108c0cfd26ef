#include "social/profile/ShowFace.h"

#include "core/localization/Language.h"
#include "core/util/Settings.h"
#include "engine/base/Text.h"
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

// Whoever has changed their game can be called anything: what a text takes for its own marks, or
// what is longer than any row.
static std::string Readable(const std::string& name) {
    constexpr std::size_t Longest = 30;
    std::u32string letters = engine::ToUtf32(name);
    std::erase_if(
        letters, [](char32_t letter) { return letter < U' ' || letter == U'<' || letter == U'>'; });
    return engine::ToUtf8(std::u32string_view(letters).substr(0, Longest));
}

std::string NameOrSomebody(const std::string& name) {
    const std::string readable = Readable(name);
    return readable.empty() ? core::Language::Get("LivesInbox.Somebody", "Facebook") : readable;
}

std::string NameOrYou(const std::string& name) {
    return name.empty() ? core::Language::Get("LivesInbox.You", "Facebook") : name;
}

}  // namespace social
