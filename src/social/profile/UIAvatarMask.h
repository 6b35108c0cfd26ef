#pragma once

#include "engine/canvas/Reshaper.h"

namespace social {

// Cuts a face round. The game's own avatars are that already, people's photos aren't.
class UIAvatarMask : public engine::Reshaper {
    REFLECTED(engine::Reshaper)

    void Reshape(std::vector<engine::Quad>& quads) const override;
};

}  // namespace social
