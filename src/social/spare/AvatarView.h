#pragma once

#include "engine/canvas/Image.h"

namespace social {

// The avatar of any player.
class AvatarView : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Image> avatar;

    void UpdateAvatar(int avatarId) const;
};

}  // namespace social
