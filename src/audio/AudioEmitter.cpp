#include "audio/AudioEmitter.h"

#include "audio/AudioManager.h"

namespace audio {

FIELDS(AudioEmitter, clipType, customClipContainerName, customClipName)
METHODS(AudioEmitter, PlayUISound)

void AudioEmitter::PlayUISound() {
    AudioManager::PlaySound(clipType, {customClipContainerName, customClipName});
}

}  // namespace audio
