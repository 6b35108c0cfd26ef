/*
 * Looks up avatars by number and puts the right picture on an image.
 */
#include "settings/avatars/ProfileAvatarsDatabase.h"

#include "engine/base/FindIn.h"

namespace settings {

FIELDS(ProfileAvatarsDatabase, items, fbAvatarsQueueActiveSize)

AvatarItem* ProfileAvatarsDatabase::GetAvatarById(int id) const {
    if (items.empty()) {
        return nullptr;
    }
    const auto* found = engine::FindIn(items, id, &AvatarItem::id);
    return found ? found->get() : items.front().get();
}

void ProfileAvatarsDatabase::UpdateAvatar(int id, const std::string& userId,
                                          engine::Image* image) const {
    const AvatarItem* avatar = GetAvatarById(id);
    // Without a user id or a SocialPicture function, -1 goes on to the next branch, where it gets
    // the first avatar's picture unless an item has that number itself.
    if (image && id == SocialAvatar && !userId.empty() && SocialPicture) {
        image->picture = SocialPicture(userId);
    } else if (image && avatar) {
        image->picture = avatar->imageLink;
    }
}

}  // namespace settings
