#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/data/DataAsset.h"
#include "engine/sound/Sound.h"
#include "engine/sound/SoundName.h"

namespace levelscreen {

// When a sound is played a little higher than the time before.
enum class Rises { Never, WithMatches, InARow };

// A name by which the board asks for a sound, and those that may be heard then.
struct AudioClipInform {
    REFLECTED()
    std::string name;
    std::vector<engine::SoundName> sounds;
    float volume = 1;
    Rises rises = Rises::Never;  // with each match of a move, or while it follows itself closely

    const engine::Sound* Choose() const;
};

class BoardSounds : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    std::vector<AudioClipInform> audioData;

    // Null for a name that has no sound.
    const AudioClipInform* Find(std::string_view name) const;
};

}  // namespace levelscreen
