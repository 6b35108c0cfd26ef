#include "audio/AnimationAudioEmitter.h"

#include "audio/AudioManager.h"

namespace audio {

FIELDS(AnimationAudioEmitter)
METHODS(AnimationAudioEmitter, AnimationSound)

void AnimationAudioEmitter::AnimationSound(std::string text) {
    std::size_t end = text.find_first_of(" ,\\/");
    if (end != text.npos) {
        std::size_t next = text.find_first_of(" ,\\/", end + 1);
        AudioManager::PlaySceneSound(text.substr(0, end), text.substr(end + 1, next - end - 1));
    }
}

}  // namespace audio
