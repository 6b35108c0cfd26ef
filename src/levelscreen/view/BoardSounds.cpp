/*
 * Finds the entry for the name of a sound and picks one of its sounds by chance.
 */
#include "levelscreen/view/BoardSounds.h"

#include "engine/base/FindIn.h"
#include "engine/base/Random.h"
#include "engine/sound/SoundLibrary.h"

namespace levelscreen {

NAMES(Rises, Never, WithMatches, InARow)
FIELDS(AudioClipInform, name, sounds, volume, rises)
FIELDS(BoardSounds, audioData)

const AudioClipInform* BoardSounds::Find(std::string_view name) const {
    const AudioClipInform* found = engine::FindIn(audioData, name, &AudioClipInform::name);
    // An entry without sounds counts as not found, so Choose has at least one to pick from when it
    // is called on a result of Find.
    return found && !found->sounds.empty() ? found : nullptr;
}

const engine::Sound* AudioClipInform::Choose() const {
    return engine::SoundLibrary::Find(engine::Random::Decoration().Pick(sounds));
}

}  // namespace levelscreen
