#include "settings/avatars/ProfileAvatarsDatabase.h"

#include "engine/base/FindIn.h"

namespace settings {

FIELDS(ProfileAvatarsDatabase, items)

AvatarItem* ProfileAvatarsDatabase::GetAvatarById(int id) const {
    if (items.empty()) {
        return nullptr;
    }
    const auto* found = engine::FindIn(items, id, &AvatarItem::id);
    return found ? found->get() : items.front().get();
}

void ProfileAvatarsDatabase::UpdateAvatar(int id, engine::Image* image) const {
    const AvatarItem* avatar = GetAvatarById(id);
    if (image && avatar) {
        image->picture = avatar->imageLink;
    }
}

}  // namespace settings
