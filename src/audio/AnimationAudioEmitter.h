#pragma once

#include <string>

#include "engine/scene/Component.h"

namespace audio {

// Called by clips with the database and the name: "Park fountain".
class AnimationAudioEmitter : public engine::Component {
    REFLECTED(engine::Component)
    virtual void AnimationSound(std::string text);
};

}  // namespace audio
