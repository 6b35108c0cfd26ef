#pragma once

#include <string>

#include "engine/scene/Component.h"
#include "engine/sound/Mixer.h"
#include "engine/sound/SoundName.h"

namespace engine {

// Sounds from a scene object: a clip that it keeps, and single ones over it.
//
//     music: AudioSource park, loop, group Music, playOnStart
//
// Switched off it is silent.
class AudioSource : public Component {
    REFLECTED(Component)

    SoundName clip;  // the name of a sound or a tune
    bool loop = false;
    bool playOnStart = false;
    SoundGroup group = SoundGroup::Effects;
    float fade = 0;  // seconds in which it comes and goes

    void Play();  // anew, whatever it plays now
    void Stop() { voice.Stop(fade); }
    bool IsPlaying() const { return voice.IsPlaying(); }
    float ClipLength() const;  // in seconds; 0 without a clip

    float Volume() const { return volume; }
    void SetVolume(float volume) { FadeTo(volume, 0); }
    void FadeTo(float volume, float seconds);

    void PlayOneShot(const Sound* sound, float volumeScale = 1);

    void WhenStarted() override;
    void WhenDisabled() override { Stop(); }

private:
    float volume = 1;
    Voice voice;
};

}  // namespace engine
