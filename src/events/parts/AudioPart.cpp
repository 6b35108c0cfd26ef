#include "events/parts/AudioPart.h"

#include <utility>

#include "audio/AudioManager.h"

namespace events {

using audio::AudioManager;

FIELDS(AudioPart, containerName, eventMusic)

// What was there before.
static engine::SoundName Play(const engine::SoundName& music) {
    AudioManager& audio = *AudioManager::Instance();
    audio.StopMusic();
    engine::SoundName before = std::exchange(audio.gameMusic->clip, music);
    audio.PlayMusic();
    return before;
}

void AudioPart::PlaySFX(const std::string& clipName) const {
    AudioManager::PlaySceneSound(containerName, clipName);
}

void AudioPart::PlayEventMusic() {
    AudioManager* audio = AudioManager::Instance();
    auto* clip = audio ? audio->GetAssetBundleAudioClip(containerName, eventMusic) : nullptr;
    const engine::Sound* music = clip ? clip->GetSource() : nullptr;
    if (music && !defaultMusic) {
        defaultMusic = Play(music->name);
    }
}

void AudioPart::PlayDefaultMusic() {
    if (defaultMusic && AudioManager::HasInstance()) {
        Play(*std::exchange(defaultMusic, std::nullopt));
    }
}

}  // namespace events
