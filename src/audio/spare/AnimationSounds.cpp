#include "audio/AudioManager.h"
#include "core/util/InvokeHelper.h"
#include "engine/base/Random.h"
#include "engine/input/Pointer.h"
#include "engine/motion/Animator.h"

// Sounds that animations call for.

namespace audio {

static void PlayLater(const std::string& container, const std::string& clip, float seconds) {
    if (!clip.empty()) {
        core::InvokeHelper::Invoke([=] { AudioManager::PlaySceneSound(container, clip); }, seconds);
    }
}

class AudioClipComponent : public engine::Component {
    REFLECTED(engine::Component)
    bool playOnAwake = false;
    std::string containerName;
    std::string clipName;

    void Play() { AudioManager::PlaySceneSound(containerName, clipName); }
    void WhenStarted() override {
        if (playOnAwake) {
            Play();
        }
    }
};

class AnimationSoundBehaviour : public engine::StateBehaviour {
    REFLECTED(engine::StateBehaviour)
    std::string audioContainerName;
    std::string audioClipName;
    float timeDelay = 0;  // seconds

    void WhenEntered(engine::Animator&) override {
        PlayLater(audioContainerName, audioClipName, timeDelay);
    }
};

class AnimationRandomSoundBehaviour : public engine::StateBehaviour {
    REFLECTED(engine::StateBehaviour)
    std::string audioContainerName;
    std::vector<std::string> audioClips;
    float timeDelay = 0;

    void WhenEntered(engine::Animator&) override {
        if (!audioClips.empty()) {
            int number = engine::Random::Decoration().Range(0, static_cast<int>(audioClips.size()));
            PlayLater(audioContainerName, audioClips[number], timeDelay);
        }
    }
};

// Lets an animation begin with a click.
class PlayOnClick : public engine::Component, public engine::TakesClick {
    REFLECTED(engine::Component)
    engine::Ref<engine::Animator> anim;
    std::string triggerName = "tap";

    void WhenClicked(const engine::Pointer&) override { anim->SetTrigger(triggerName); }
};

// Animations call it for sources that are to be heard with the music.
class AudioSourceActivator : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::AudioSource> audioSource;

    void ActiveAudioSource() {
        if (AudioManager::HasInstance() && AudioManager::Instance()->IsMusicOn()) {
            audioSource->SetEnabled(true);
        }
    }
};

FIELDS(AudioClipComponent, playOnAwake, containerName, clipName)
METHODS(AudioClipComponent, Play)
FIELDS(AnimationSoundBehaviour, audioContainerName, audioClipName, timeDelay)
FIELDS(AnimationRandomSoundBehaviour, audioContainerName, audioClips, timeDelay)
FIELDS(PlayOnClick, anim, triggerName)
FIELDS(AudioSourceActivator, audioSource)
METHODS(AudioSourceActivator, ActiveAudioSource)

}  // namespace audio
