#include "engine/sound/Mixer.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <map>
#include <string_view>

#include "engine/base/BeginAnew.h"
#include "engine/scene/Time.h"

namespace engine {

namespace {

constexpr int MostEffects = 12;
constexpr double SameSoundSeconds = 0.04;
constexpr int StepsShownAfterEnd = 6;

constexpr float TuneFadeIn = 1;
constexpr float TuneCrossFade = 1.5f;

// While one of these sounds, music sinks to a third: quickly down, slowly up.
constexpr std::string_view LeadingSounds[] = {"win", "lose", "grand"};
constexpr float SunkenMusic = 1 / 3.f;
constexpr float SinkSeconds = 0.2f;
constexpr float RiseSeconds = 1;

constexpr float Silence = -80;  // decibels

struct MixerState {
    std::vector<PlayingSound> sounds;
    std::array<float, 2> gains{};  // of each group, in decibels
    std::uint32_t lastNumber = 0;
    Voice tune;
    std::map<const Sound*, double> tunePlaces;  // where each was left
    float musicFactor = 1;

    float& Gain(SoundGroup group) { return gains[static_cast<int>(group)]; }

    // Null when it has ended or was told to: nobody can change it any more.
    PlayingSound* Find(std::uint32_t number) {
        for (PlayingSound& playing : sounds) {
            if (playing.number == number) {
                return playing.stopped || playing.HasEnded() ? nullptr : &playing;
            }
        }
        return nullptr;
    }
};

MixerState mixer;

void FadeSound(PlayingSound& playing, float volume, float seconds) {
    playing.fadeTarget = volume;
    playing.fadeLeft = static_cast<int>(Time::StepsFor(seconds));
    if (playing.fadeLeft == 0) {
        playing.how.volume = volume;
    }
}

void StopSound(PlayingSound& playing, float fadeSeconds) {
    FadeSound(playing, 0, playing.HasBegun() ? fadeSeconds : 0);
    playing.stopped = true;
}

bool GoesRound(const PlayingSound& playing) {
    return playing.sound->isTune && playing.how.loops;
}

bool IsSingleEffect(const PlayingSound& playing) {
    return playing.how.group == SoundGroup::Effects && !playing.how.loops;
}

bool BeganJustNow(const Sound* sound, const PlayingSound& except) {
    return std::ranges::any_of(mixer.sounds, [&](const PlayingSound& other) {
        return &other != &except && other.sound == sound && other.HasBegun() &&
               other.sinceStart < Time::StepsFor(SameSoundSeconds);
    });
}

// In a crowd the effect that is nearest to its end stops.
void MakeRoomFor(const PlayingSound& newcomer) {
    PlayingSound* nearest = nullptr;
    int others = 0;
    auto left = [](const PlayingSound& playing) { return playing.sound->length - playing.place; };
    for (PlayingSound& playing : mixer.sounds) {
        if (IsSingleEffect(playing) && playing.HasBegun() && !playing.HasEnded() &&
            &playing != &newcomer) {
            ++others;
            nearest = nearest && left(*nearest) <= left(playing) ? nearest : &playing;
        }
    }
    if (others >= MostEffects) {
        StopSound(*nearest, 0);
    }
}

// Its turn has come. False when it is left out.
bool BeginSound(const PlayingSound& playing) {
    if (IsSingleEffect(playing)) {
        if (BeganJustNow(playing.sound, playing)) {
            return false;
        }
        MakeRoomFor(playing);
    }
    return true;
}

void StepSound(PlayingSound& playing) {
    playing.sinceStart += playing.HasBegun() || !playing.stopped;
    if (playing.HasEnded()) {
        ++playing.sinceEnd;
    } else if (playing.sinceStart == 0) {
        if (!BeginSound(playing)) {
            playing.sinceStart = -1;
            StopSound(playing, 0);
        }
    } else if (playing.HasBegun()) {
        playing.place += playing.how.pitch * Time::StepSeconds;
        if (GoesRound(playing)) {
            mixer.tunePlaces[playing.sound] = playing.place;
        }
        if (playing.fadeLeft > 0) {
            float& volume = playing.how.volume;
            volume += (playing.fadeTarget - volume) / static_cast<float>(playing.fadeLeft);
            --playing.fadeLeft;
        }
    }
}

void StepMusicFactor() {
    bool led = std::ranges::any_of(mixer.sounds, [](const PlayingSound& playing) {
        return playing.HasBegun() && !playing.HasEnded() &&
               std::ranges::find(LeadingSounds, playing.sound->name) != std::end(LeadingSounds);
    });
    constexpr float Way = (1 - SunkenMusic) * Time::StepSeconds;
    mixer.musicFactor = led ? std::max(mixer.musicFactor - Way / SinkSeconds, SunkenMusic)
                            : std::min(mixer.musicFactor + Way / RiseSeconds, 1.f);
}

}  // namespace

bool PlayingSound::HasEnded() const {
    return stopped ? fadeLeft == 0 : !how.loops && place >= sound->length;
}

bool Voice::IsPlaying() const {
    return mixer.Find(number) != nullptr;
}

void Voice::Stop(float fadeSeconds) {
    if (PlayingSound* playing = mixer.Find(number)) {
        StopSound(*playing, fadeSeconds);
    }
}

float Voice::Volume() const {
    const PlayingSound* playing = mixer.Find(number);
    return playing ? playing->how.volume : 0;
}

void Voice::SetVolume(float volume) {
    FadeTo(volume, 0);
}

void Voice::FadeTo(float volume, float seconds) {
    if (PlayingSound* playing = mixer.Find(number)) {
        FadeSound(*playing, volume, seconds);
    }
}

Voice Mixer::Play(const Sound* sound, const Playback& how) {
    if (!sound) {
        return {};
    }
    PlayingSound& playing = mixer.sounds.emplace_back();
    playing.number = ++mixer.lastNumber;
    playing.sound = sound;
    playing.how = how;
    if (GoesRound(playing)) {
        playing.place = mixer.tunePlaces[sound];
    }
    playing.sinceStart = -static_cast<int>(Time::StepsFor(how.delay));
    if (how.fadeIn > 0) {
        playing.how.volume = 0;
        FadeSound(playing, how.volume, how.fadeIn);
    }
    if (playing.HasBegun() && !BeginSound(playing)) {
        mixer.sounds.pop_back();
        return {};
    }
    Voice voice;
    voice.number = playing.number;
    return voice;
}

Voice Mixer::PlayTune(const Sound* tune) {
    const PlayingSound* before = mixer.Find(mixer.tune.number);
    if (before && before->sound == tune) {
        return mixer.tune;
    }
    float seconds = before ? TuneCrossFade : TuneFadeIn;
    mixer.tune.Stop(seconds);
    mixer.tune = Play(tune, {.fadeIn = seconds, .loops = true, .group = SoundGroup::Music});
    return mixer.tune;
}

float Mixer::Gain(SoundGroup group) {
    return mixer.Gain(group);
}
void Mixer::SetGain(SoundGroup group, float decibels) {
    mixer.Gain(group) = decibels;
}

void Mixer::Step() {
    for (PlayingSound& playing : mixer.sounds) {
        StepSound(playing);
    }
    std::erase_if(mixer.sounds, [](const PlayingSound& playing) {
        return playing.sinceEnd >= StepsShownAfterEnd;
    });
    StepMusicFactor();
}

void Mixer::Reset() {
    std::uint32_t lastNumber = mixer.lastNumber;
    mixer = {};
    mixer.lastNumber = lastNumber;  // old handles must not meet new sounds
}

const std::vector<PlayingSound>& Mixer::Sounds() {
    return mixer.sounds;
}

float Mixer::Loudness(const PlayingSound& playing) {
    float gain = mixer.Gain(playing.how.group);
    if (gain <= Silence || !playing.HasBegun()) {
        return 0;
    }
    float music = playing.how.group == SoundGroup::Music ? mixer.musicFactor : 1;
    return playing.how.volume * std::pow(10.f, gain / 20) * music;
}

static const BeginAnew silence(&Mixer::Reset);

}  // namespace engine
