#include "match3/view/BoardSounds.h"

#include <algorithm>

#include "engine/base/Random.h"
#include "engine/sound/SoundLibrary.h"

namespace match3 {

FIELDS(AudioClipInform, name, sounds)
FIELDS(BoardSounds, audioData)

const engine::Sound* BoardSounds::Choose(std::string_view name) const {
    auto found = std::ranges::find(audioData, name, &AudioClipInform::name);
    if (found == audioData.end() || found->sounds.empty()) {
        return nullptr;
    }
    return engine::SoundLibrary::Find(engine::Random::Decoration().Pick(found->sounds));
}

}  // namespace match3
