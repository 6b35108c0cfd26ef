#define AL_ALEXT_PROTOTYPES
#include "engine/device/Speakers.h"

#include <AL/al.h>
#include <AL/alext.h>
#include <AL/efx.h>
#include <dlfcn.h>

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <utility>

#include "engine/base/FindIn.h"
#include "engine/base/Log.h"
#include "engine/scene/Time.h"
#include "engine/sound/SoundLibrary.h"

namespace engine {

namespace {

constexpr int ChannelCount = 32;
constexpr auto RetryDelay = std::chrono::seconds(3);

// OpenAL gives each of two loudspeakers this much of a sound from the front.
constexpr float StereoShare = 0.5957f;

// Sounds leave room for each other, which makes the game quiet for a phone. Only the crash of a
// great bomb needs the limiter with this.
constexpr float CardGain = 1.4f;

// A sound that comes later than this (its samples weren't ready, the card was lost, its group
// muted) goes on where it should be by now; one that is less late is heard from its start.
constexpr double LateSeconds = 0.1;

// Tunes are soft: of what lies above 11 kHz nothing can be heard, and it would take 5 MB.
Samples Halve(const Samples& samples) {
    Samples half(samples.size() / 2);
    for (std::size_t i = 0; i < half.size(); ++i) {
        half[i] = static_cast<std::int16_t>((samples[2 * i] + samples[2 * i + 1]) / 2);
    }
    return half;
}

void Fill(unsigned buffer, const Samples& samples, int rate) {
    alBufferData(buffer, AL_FORMAT_MONO16, samples.data(),
                 static_cast<int>(samples.size() * sizeof(samples[0])), rate);
}

}  // namespace

Speakers::Speakers(Output output) : output(output), wanted(output == Output::SoundCard) {
    if (output == Output::Recording) {
        Use(OpenRecording());
    }
}

Speakers::~Speakers() {
    if (opening.valid()) {
        Use(opening.get());
    }
    Close();
}

void Speakers::Update() {
    LookAfterCard();
    if (!card.context) {
        return;
    }
    for (Channel& channel : channels) {
        if (channel.number != 0) {
            Follow(channel);
        }
    }
    for (const PlayingSound& playing : Mixer::Sounds()) {
        bool known =
            std::ranges::find(channels, playing.number, &Channel::number) != channels.end();
        if (!known && Mixer::Loudness(playing) > 0) {
            Start(playing);
        }
    }
}

void Speakers::Pause() {
    paused = true;
    if (card.device) {
        alcDevicePauseSOFT(card.device);
    }
}

void Speakers::Resume() {
    paused = false;
    if (card.device) {
        alcDeviceResumeSOFT(card.device);
    }
}

Samples Speakers::Record(int steps) {
    Samples heard(steps * SampleRate / Time::StepsPerSecond);
    std::vector<float> both(heard.size() * 2);
    alcRenderSamplesSOFT(card.device, both.data(), static_cast<int>(heard.size()));
    for (std::size_t i = 0; i < heard.size(); ++i) {
        // All sounds come from the front: left and right are the same.
        float value = std::clamp(both[2 * i], -1.f, 1.f);
        heard[i] = static_cast<std::int16_t>(std::lround(32767 * value));
    }
    return heard;
}

// --- the sound card

static void HearNothing(const char*, int, const char*, int, const char*, ...) {}

// Without it ten lines of theirs about a missing card stand around the one that says it plainly.
void Speakers::HushLibraries() {
    setenv("ALSOFT_LOGLEVEL", "0", 0);
    void* alsa = dlopen("libasound.so.2", RTLD_LAZY);  // the other one opens it, too
    if (void* setHearer = alsa ? dlsym(alsa, "snd_lib_error_set_handler") : nullptr) {
        reinterpret_cast<int (*)(decltype(&HearNothing))>(setHearer)(&HearNothing);
    }
}

Speakers::Card Speakers::OpenSoundCard() {
    // Where much sounds at once it is turned down for a moment rather than cut off.
    return MakeContext(alcOpenDevice(nullptr), {ALC_OUTPUT_LIMITER_SOFT, ALC_TRUE});
}

Speakers::Card Speakers::OpenRecording() {
    return MakeContext(
        alcLoopbackOpenDeviceSOFT(nullptr),
        {ALC_FORMAT_CHANNELS_SOFT, ALC_STEREO_SOFT, ALC_FORMAT_TYPE_SOFT, ALC_FLOAT_SOFT});
}

Speakers::Card Speakers::MakeContext(ALCdevice* device, std::vector<int> wishes) {
    if (!device) {
        return {};
    }
    // At the samples' own rate nothing has to be converted.
    wishes.insert(wishes.end(), {ALC_FREQUENCY, SampleRate, ALC_HRTF_SOFT, ALC_FALSE,
                                 ALC_MAX_AUXILIARY_SENDS, 0, 0});
    ALCcontext* context = alcCreateContext(device, wishes.data());
    if (!context) {
        alcCloseDevice(device);
        return {};
    }
    return {device, context};
}

void Speakers::Use(Card opened) {
    card = opened;
    if (!card.context) {
        return;
    }
    alcMakeContextCurrent(card.context);
    const float gain = output == Output::SoundCard ? CardGain : 1;
    alListenerf(AL_GAIN, gain / StereoShare);
    channels.resize(ChannelCount);
    for (Channel& channel : channels) {
        alGenSources(1, &channel.source);
    }
    if (paused) {
        Pause();
    }
}

void Speakers::Close() {
    if (!card.context) {
        return;
    }
    for (Channel& channel : channels) {
        alDeleteSources(1, &channel.source);
    }
    for (auto& [sound, buffer] : buffers) {
        alDeleteBuffers(1, &buffer);
    }
    channels.clear();
    buffers.clear();
    alcMakeContextCurrent(nullptr);
    alcDestroyContext(card.context);
    alcCloseDevice(card.device);
    card = {};
}

void Speakers::LookAfterCard() {
    auto now = std::chrono::steady_clock::now();
    if (opening.valid()) {
        if (opening.wait_for(std::chrono::seconds(0)) != std::future_status::ready) {
            return;
        }
        Use(opening.get());
        if (card.context && cardLost) {
            Log::Info("There is a sound card again.");
            cardLost = false;
        } else if (!card.context && !cardLost) {
            Log::Warning("There is no sound card: the game plays without sound.");
        }
        wanted = cardLost;
        nextTry = now + RetryDelay;
    } else if (card.context) {
        int connected = 0;
        alcGetIntegerv(card.device, ALC_CONNECTED, 1, &connected);
        if (!connected) {
            Log::Warning("The sound card is gone.");
            Close();
            cardLost = wanted = true;
            nextTry = now;
        }
    } else if (wanted && now >= nextTry) {
        wanted = false;
        opening = std::async(std::launch::async, OpenSoundCard);
    }
}

// --- single sounds

void Speakers::Follow(Channel& channel) {
    const std::vector<PlayingSound>& sounds = Mixer::Sounds();
    if (auto* playing = FindIn(sounds, channel.number, &PlayingSound::number)) {
        SetLoudness(channel, *playing);
        return;
    }
    int state = 0;
    alGetSourcei(channel.source, AL_SOURCE_STATE, &state);
    // What came to its end by itself may ring out: the card's clock isn't the game's.
    if (state != AL_PLAYING || channel.loops || channel.loudness == 0) {
        alSourceStop(channel.source);
        channel.number = 0;
    }
}

void Speakers::Start(const PlayingSound& playing) {
    auto channel = std::ranges::find(channels, 0u, &Channel::number);
    bool late = playing.place > LateSeconds;
    if (channel == channels.end() || (late && playing.HasEnded())) {
        return;
    }
    unsigned buffer = BufferOf(*playing.sound, playing.how.semitones);
    if (buffer == 0) {
        return;
    }
    channel->number = playing.number;
    channel->loops = playing.how.loops;
    alSourcei(channel->source, AL_BUFFER, static_cast<int>(buffer));
    alSourcei(channel->source, AL_LOOPING, channel->loops);
    double place = late ? std::fmod(playing.place, playing.sound->length) : 0;
    alSourcef(channel->source, AL_SEC_OFFSET, static_cast<float>(place));
    alSourcef(channel->source, AL_PITCH, std::max(playing.how.pitch, 0.01f));
    SetLoudness(*channel, playing);
    alSourcePlay(channel->source);
}

void Speakers::SetLoudness(Channel& channel, const PlayingSound& playing) {
    float loudness = Mixer::Loudness(playing);
    if (std::exchange(channel.loudness, loudness) != loudness) {
        alSourcef(channel.source, AL_GAIN, loudness);
    }
}

unsigned Speakers::BufferOf(const Sound& sound, int semitones) {
    auto known = buffers.find({&sound, semitones});
    if (known != buffers.end()) {
        return known->second;
    }
    const Samples* samples = SoundLibrary::SamplesOf(sound, semitones);
    if (!samples && output == Output::Recording) {
        SoundLibrary::Finish();
        samples = SoundLibrary::SamplesOf(sound, semitones);
    }
    if (!samples) {
        return 0;
    }
    unsigned buffer = 0;
    alGenBuffers(1, &buffer);
    if (sound.isTune) {
        Fill(buffer, Halve(*samples), SampleRate / 2);
    } else {
        Fill(buffer, *samples, SampleRate);
    }
    buffers[{&sound, semitones}] = buffer;
    SoundLibrary::Forget(sound, semitones);  // the card has its own copy, and tunes are large
    return buffer;
}

}  // namespace engine
