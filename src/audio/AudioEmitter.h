#pragma once

#include <string>

#include "audio/AudioClipType.h"
#include "engine/scene/Component.h"

namespace audio {

// A sound for something that happens. Those that derive from it say when.
class AudioEmitter : public engine::Component {
    REFLECTED(engine::Component)
    AudioClipType clipType = AudioClipType::DefaultButton;
    std::string customClipContainerName;  // for the type Custom: a database and a name there
    std::string customClipName;

    void PlayUISound();
};

}  // namespace audio
