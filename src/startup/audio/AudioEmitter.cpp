/*
 * Plays a sound through AudioManager: the Custom type goes by container and clip name, other types
 * by the type itself. Without a manager nothing plays.
 */
#include "startup/audio/AudioEmitter.h"

#include "startup/audio/AudioManager.h"

namespace startup {

FIELDS(AudioEmitter, clipType, customClipContainerName, customClipName)
METHODS(AudioEmitter, PlayUISound)

void AudioEmitter::PlayUISound() {
    AudioManager* audio = AudioManager::Instance();
    if (audio && clipType == AudioClipType::Custom) {
        audio->PlaySceneSound(customClipContainerName, customClipName);
    } else if (audio) {
        audio->PlayDefaultUISound(clipType);
    }
}

}  // namespace startup
