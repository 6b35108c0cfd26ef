#include "audio/AudioEmitter.h"

#include "audio/AudioManager.h"

namespace audio {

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

}  // namespace audio
