#include "events/parts/AudioPart.h"

#include "audio/AudioManager.h"

namespace events {

using audio::AudioManager;

FIELDS(AudioPart, containerName, eventMusic)

static void Play(const engine::SoundName& music) {
    if (AudioManager* audio = AudioManager::Instance()) {
        audio->StopMusic();
        audio->gameMusic->clip = music;
        audio->PlayMusic();
    }
}

void AudioPart::OnInit() {
    if (AudioManager* audio = AudioManager::Instance()) {
        defaultMusic = audio->gameMusic->clip;
    }
}

void AudioPart::PlaySFX(const std::string& clipName) const {
    if (AudioManager* audio = AudioManager::Instance()) {
        audio->PlaySceneSound(containerName, clipName);
    }
}

void AudioPart::PlayEventMusic() const {
    AudioManager* audio = AudioManager::Instance();
    auto* clip = audio ? audio->GetAssetBundleAudioClip(containerName, eventMusic) : nullptr;
    if (clip) {
        Play(clip->bundleName + ":" + clip->bundlePath);
    }
}

void AudioPart::PlayDefaultMusic() const {
    Play(defaultMusic);
}

}  // namespace events
