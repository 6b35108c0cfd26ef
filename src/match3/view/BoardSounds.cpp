/*
 * Looks up a sound entry by name and picks one of its sounds at random.
 */
#include "match3/view/BoardSounds.h"

#include <algorithm>

#include "engine/base/Random.h"
#include "engine/sound/SoundLibrary.h"

namespace match3 {

NAMES(Rises, Never, WithMatches, InARow)
FIELDS(AudioClipInform, name, sounds, volume, rises)
FIELDS(BoardSounds, audioData)

const AudioClipInform* BoardSounds::Find(std::string_view name) const {
    auto found = std::ranges::find(audioData, name, &AudioClipInform::name);
    // An entry without sounds counts as missing, so one found here gives Choose something to pick
    // from.
    return found == audioData.end() || found->sounds.empty() ? nullptr : &*found;
}

const engine::Sound* AudioClipInform::Choose() const {
    return engine::SoundLibrary::Find(engine::Random::Decoration().Pick(sounds));
}

}  // namespace match3
