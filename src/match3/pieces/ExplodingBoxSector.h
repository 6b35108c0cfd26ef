#pragma once

#include "engine/scene/Component.h"

namespace match3 {

// One coloured window of an exploding box. It only shows: the box knows which colours are left.
class ExplodingBoxSector : public engine::Component {
    REFLECTED(engine::Component)

    std::string pictures;  // the list of them, by colour

    void Initialize(int colour);
    void DisableSector();  // it goes dark

private:
    static constexpr float COLOR_FADE_DURATION = 1;  // seconds
};

}  // namespace match3
