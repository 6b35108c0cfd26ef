#include "engine/sound/AudioSource.h"

#include "engine/sound/SoundLibrary.h"

namespace engine {

NAMES(SoundGroup, Effects, Music)
FIELDS(AudioSource, clip, loop, playOnStart, group, fade, volume)
METHODS(AudioSource, Play, Stop)

void AudioSource::Play() {
    Stop();
    if (TakesPart()) {
        voice = Mixer::Play(SoundLibrary::Find(clip),
                            {.volume = volume, .fadeIn = fade, .loops = loop, .group = group});
    }
}

float AudioSource::ClipLength() const {
    const Sound* sound = SoundLibrary::Find(clip);
    return sound ? sound->length : 0;
}

void AudioSource::FadeTo(float newVolume, float seconds) {
    volume = newVolume;
    voice.FadeTo(volume, seconds);
}

void AudioSource::PlayOneShot(const Sound* sound, float volumeScale) {
    if (TakesPart()) {
        Mixer::Play(sound, {.volume = volume * volumeScale, .group = group});
    }
}

void AudioSource::WhenStarted() {
    if (playOnStart) {
        Play();
    }
}

}  // namespace engine
