#pragma once

#include "engine/canvas/Image.h"
#include "settings/avatars/AvatarItem.h"

namespace settings {

// All avatars, in the order in which players choose from them. GameSettings::avatarsSettings has
// them.
class ProfileAvatarsDatabase : public engine::DataAsset {
    REFLECTED(engine::DataAsset)

    // Stands for the player's picture in the social network.
    static constexpr int SocialAvatar = -1;
    // The name of somebody's picture there, which may come later.
    static inline std::string (*SocialPicture)(const std::string& userId) = nullptr;

    std::vector<std::unique_ptr<AvatarItem>> items;
    int fbAvatarsQueueActiveSize = 7;  // so many of the network's pictures are fetched at once

    // For a number that nobody has, the first one. Null only where there are none at all.
    AvatarItem* GetAvatarById(int id) const;

    // Shows any player to others; `userId` is who they are in the social network, or empty. Nothing
    // happens without an image.
    void UpdateAvatar(int id, const std::string& userId, engine::Image* image) const;
};

}  // namespace settings
