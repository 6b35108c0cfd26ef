#pragma once

#include <cstdint>
#include <vector>

#include "engine/sound/Sound.h"

namespace engine {

enum class SoundGroup { Effects, Music };

// How a sound is played.
struct Playback {
    float volume = 1;
    float pitch = 1;    // 2: twice as fast and an octave higher
    int semitones = 0;  // moves the notes alone, see CascadeSemitones()
    float delay = 0;    // seconds
    float fadeIn = 0;   // seconds
    bool loops = false;
    SoundGroup group = SoundGroup::Effects;
};

// A sound that somebody started. The handle may outlive it and then does nothing.
class Voice {
public:
    // From the call that started it until its end or Stop().
    bool IsPlaying() const;
    void Stop(float fadeSeconds = 0);

    float Volume() const;
    void SetVolume(float volume);
    void FadeTo(float volume, float seconds);

private:
    friend class Mixer;
    std::uint32_t number = 0;
};

// One sound of the mixer's, as it is now.
struct PlayingSound {
    std::uint32_t number = 0;
    const Sound* sound = nullptr;
    Playback how;      // with the volume of this moment
    double place = 0;  // seconds into the sound

    // Counted in steps.
    int sinceStart = 0;  // below 0: until then
    int sinceEnd = 0;
    int fadeLeft = 0;

    float fadeTarget = 0;
    bool stopped = false;  // for good, though it may still fade

    bool HasBegun() const { return sinceStart >= 0; }
    bool HasEnded() const;
};

// What there is to hear, as plain state that moves with the game's steps. Nobody needs to listen.
class Mixer {
public:
    // Null plays nothing. At most 12 single effects sound at once, and none begins twice within
    // 0.04 s. A tune that goes round begins where it was left, or its first bars would be heard
    // after every level.
    static Voice Play(const Sound* sound, const Playback& how = {});

    // The tune of the place: fades in, or takes over from the one before. Null: silence. All music
    // sinks to a third while `win`, `lose` or `grand` sounds.
    static Voice PlayTune(const Sound* tune);

    // In decibels: 0 changes nothing, -80 is silence. A silent group goes on unheard, so the game
    // never depends on it.
    static float Gain(SoundGroup group);
    static void SetGain(SoundGroup group, float decibels);

    // One step of the game.
    static void Step();
    // Silence, with everything as at the start.
    static void Reset();

    // For whoever makes it heard. What has ended stays in the list for some steps: a frame may hold
    // several, and it would miss a short click.
    static const std::vector<PlayingSound>& Sounds();
    // How loud it is in the end, 1 being as its samples are.
    static float Loudness(const PlayingSound& playing);
};

}  // namespace engine
