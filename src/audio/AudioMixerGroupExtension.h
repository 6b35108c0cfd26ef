#pragma once

#include <algorithm>
#include <cmath>

#include "engine/sound/Mixer.h"

namespace audio {

struct AudioMixerGroupExtension {
    // 1 leaves a group as loud as it is, 0 silences it.
    static void SetVolume(engine::SoundGroup group, float volume) {
        engine::Mixer::SetGain(group, 20 * std::log10(std::clamp(volume, 0.0001f, 20.f)));
    }
};

}  // namespace audio
