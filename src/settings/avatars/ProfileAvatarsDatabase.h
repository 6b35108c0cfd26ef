#pragma once

#include "engine/canvas/Image.h"
#include "settings/avatars/AvatarItem.h"

namespace settings {

// All avatars, in the order in which players choose from them. GameSettings::avatarsSettings has
// them.
class ProfileAvatarsDatabase : public engine::DataAsset {
    REFLECTED(engine::DataAsset)

    std::vector<std::unique_ptr<AvatarItem>> items;

    // For a number that nobody has, the first one. Null only where there are none at all.
    AvatarItem* GetAvatarById(int id) const;

    // Shows any player to others. Nothing happens without an image.
    // Awaits UIFriend: -1 stands for the picture of the social network, whose user the caller tells
    // too; at most fbAvatarsQueueActiveSize of those are fetched at once.
    void UpdateAvatar(int id, engine::Image* image) const;
};

}  // namespace settings
