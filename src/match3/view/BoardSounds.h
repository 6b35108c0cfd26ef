#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/data/DataAsset.h"
#include "engine/sound/Sound.h"

namespace match3 {

// A name by which the board asks for a sound, and those that may be heard then.
struct AudioClipInform {
    REFLECTED()
    std::string name;
    std::vector<std::string> sounds;
    float volume = 1;
    bool rises = false;  // with each match of a move

    const engine::Sound* Choose() const;
};

class BoardSounds : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    std::vector<AudioClipInform> audioData;

    // Null for a name that has no sound.
    const AudioClipInform* Find(std::string_view name) const;
};

}  // namespace match3
