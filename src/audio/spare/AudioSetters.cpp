#include "audio/spare/AudioSetters.h"

#include "engine/base/Random.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Display.h"
#include "engine/scene/Time.h"

namespace audio {

FIELDS(AudioMixerGroupSetter, audioSource, type)
FIELDS(AudioClipSetter, containerName, clipName)
FIELDS(FadingAudioSetter, fadeDuration, byVisibility)
METHODS(FadingAudioSetter, FadeIn, FadeOut)
FIELDS(SceneLoopAudioClipSetter, containerName, clipName)
FIELDS(RandomAudioClipSetter::AudioClipStruct, containerName, clipName)
FIELDS(RandomAudioClipSetter, audioClips, clipChangeTime)

bool AudioMixerGroupSetter::Set() {
    if (!audioSource || !AudioManager::HasInstance()) {
        return false;
    }
    audioSource->group = type;
    return true;
}

bool AudioMixerGroupSetter::TakeClip(const std::string& container, const std::string& clip,
                                     float startVolume) {
    const assets::AssetBundleAudioClip* entry =
        AudioManager::Instance()->GetAssetBundleAudioClip(container, clip);
    const engine::Sound* sound = entry ? entry->GetSource() : nullptr;
    if (!sound) {
        return false;
    }
    audioSource->clip = sound->name;
    audioSource->SetVolume(startVolume * entry->volumeScale);
    return true;
}

bool AudioClipSetter::Set() {
    if (!AudioMixerGroupSetter::Set() ||
        !TakeClip(containerName, clipName, audioSource->Volume())) {
        return false;
    }
    if (audioSource->playOnStart) {
        audioSource->Play();
    }
    return true;
}

// --- fading

bool FadingAudioSetter::IsOnScreen() const {
    const engine::Camera* camera = engine::Camera::Main();
    const engine::Vec2 screen = engine::Display::Size();
    return camera && engine::Rect(0, 0, screen.x, screen.y)
                         .Contains(camera->ToScreen(Object().WorldPosition()));
}

void FadingAudioSetter::EachStep() {
    if (byVisibility && setted && IsOnScreen() != wasSeen) {
        wasSeen = !wasSeen;
        WhenSeen(wasSeen);
        FadeTo(wasSeen ? sourceVolume : 0);
    }
}

void FadingAudioSetter::FadeTo(float volume) {
    if (setted) {
        audioSource->FadeTo(volume, fadeDuration);
    }
}

bool SceneLoopAudioClipSetter::Set() {
    setted =
        AudioMixerGroupSetter::Set() && TakeClip(containerName, clipName, audioSource->Volume());
    if (setted) {
        sourceVolume = audioSource->Volume();
        audioSource->SetVolume(0);
        audioSource->Play();
    }
    return setted;
}

// --- by chance

bool RandomAudioClipSetter::Set() {
    if (!AudioMixerGroupSetter::Set() || audioClips.empty()) {
        return false;
    }
    sourceVolume = audioSource->Volume();
    Choose();
    audioSource->SetVolume(0);
    if (audioSource->playOnStart) {
        audioSource->Play();
    }
    nextChangeTime = engine::Time::Now() + clipChangeTime;
    changes = !byVisibility;
    setted = true;
    return true;
}

// One that has faded stays silent, whatever comes next.
void RandomAudioClipSetter::Choose() {
    int number = engine::Random::Decoration().Range(0, static_cast<int>(audioClips.size()));
    TakeClip(audioClips[number].containerName, audioClips[number].clipName,
             audioSource->Volume() == 0 ? 0 : sourceVolume);
}

void RandomAudioClipSetter::Change() {
    Choose();
    nextChangeTime = engine::Time::Now() + clipChangeTime;
    audioSource->Play();
}

void RandomAudioClipSetter::EachStep() {
    if (changes && engine::Time::Now() > nextChangeTime) {
        Change();
    }
    FadingAudioSetter::EachStep();
}

void RandomAudioClipSetter::WhenSeen(bool seen) {
    changes = seen;
    if (seen) {
        Change();
    }
}

}  // namespace audio
