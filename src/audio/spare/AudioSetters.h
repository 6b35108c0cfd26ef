#pragma once

#include <string>
#include <vector>

#include "audio/AudioManager.h"
#include "engine/motion/Tween.h"

namespace audio {

// Prepares an audio source of a scene: it is heard with the music or with the effects.
class AudioMixerGroupSetter : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::AudioSource> audioSource;
    engine::SoundGroup type = engine::SoundGroup::Effects;

    virtual bool Set();  // whether the source is ready
    void WhenStarted() override { Set(); }

protected:
    // With the loudness that the source has in its file. False when there is no such sound.
    bool TakeClip(const std::string& container, const std::string& clip, float startVolume);
};

// ... and gets a sound of a database.
class AudioClipSetter : public AudioMixerGroupSetter {
    REFLECTED(AudioMixerGroupSetter)
    std::string containerName;
    std::string clipName;

    bool Set() override;
};

// ... that swells when it comes into view, and fades when it leaves it.
class FadingAudioSetter : public AudioMixerGroupSetter {
    REFLECTED(AudioMixerGroupSetter)
    float fadeDuration = 1;  // seconds
    bool byVisibility = true;

    void FadeIn() { FadeTo(sourceVolume); }
    void FadeOut() { FadeTo(0); }
    void EachStep() override;

protected:
    virtual void WhenSeen(bool /*seen*/) {}

    bool setted = false;
    float sourceVolume = 1;

private:
    bool IsOnScreen() const;
    void FadeTo(float volume);

    bool wasSeen = false;
};

class SceneLoopAudioClipSetter : public FadingAudioSetter {
    REFLECTED(FadingAudioSetter)
    std::string containerName;
    std::string clipName;

    bool Set() override;
};

// Another sound every few seconds.
class RandomAudioClipSetter : public FadingAudioSetter {
    REFLECTED(FadingAudioSetter)
    struct AudioClipStruct {
        REFLECTED()
        std::string containerName;
        std::string clipName;
    };
    std::vector<AudioClipStruct> audioClips;
    float clipChangeTime = 10;

    bool Set() override;
    void EachStep() override;

protected:
    void WhenSeen(bool seen) override;

private:
    void Choose();
    void Change();

    bool changes = false;
    double nextChangeTime = 0;
};

}  // namespace audio
