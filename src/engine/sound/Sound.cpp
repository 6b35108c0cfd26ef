#include "engine/sound/Sound.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <map>
#include <numbers>
#include <tuple>

namespace engine {

namespace {

constexpr double FullTurn = 2 * std::numbers::pi;
constexpr double LastFade = 0.01;  // seconds
constexpr double FaintestEcho = 0.05;

double Raise(double hertz, double semitones) {
    return hertz * std::exp2(static_cast<float>(semitones / 12));
}

bool IsInCMajor(double hertz) {
    constexpr bool White[] = {true,  false, true,  false, true,  true,
                              false, true,  false, true,  false, true};
    const long fromC = std::lround(12 * std::log2(hertz / 440)) + 9;
    return White[(fromC % 12 + 12) % 12];
}

// All sounds and tunes are in C major. A note that would leave it ends half a tone lower, so that
// whatever sounds together agrees: C, E becomes D, F.
double RaiseInKey(double hertz, int semitones) {
    const double raised = Raise(hertz, semitones);
    const bool leaves = IsInCMajor(hertz) && !IsInCMajor(raised);
    return leaves ? Raise(hertz, semitones - 1) : raised;
}

std::size_t SampleAt(double seconds) {
    return static_cast<std::size_t>(std::llround(seconds * SampleRate));
}

// Each noise begins with the same chance, so that a sound is the same on every machine.
class NoiseSource {
public:
    float Draw() {
        state = 1664525 * state + 1013904223;
        return static_cast<float>(state / 2147483648.0 - 1);
    }

private:
    std::uint32_t state = 1;
};

// Sines come from a table, because a tune asks for millions.
constexpr int SineSteps = 4096;
const auto sineTable = [] {
    std::array<float, SineSteps + 2> values;
    for (std::size_t i = 0; i < values.size(); ++i) {
        values[i] = static_cast<float>(std::sin(FullTurn * i / SineSteps));
    }
    return values;
}();

// The phase runs from 0 to 1.
float SineAt(double phase) {
    float place = static_cast<float>(phase * SineSteps);
    int index = static_cast<int>(place);
    return sineTable[index] + (sineTable[index + 1] - sineTable[index]) * (place - index);
}

float WaveAt(Instrument::Wave wave, double phase) {
    switch (wave) {
        case Instrument::Wave::Sine:
            return SineAt(phase);
        case Instrument::Wave::Triangle:
            // Rises first, like the others: layers of one pitch must not take each other away.
            return 4 * std::abs(static_cast<float>(phase < 0.25 ? phase + 0.25 : phase - 0.75)) - 1;
        case Instrument::Wave::Square:
            return phase < 0.5 ? 1 : -1;
        case Instrument::Wave::Saw:
            return static_cast<float>(phase < 0.5 ? 2 * phase : 2 * phase - 2);
        case Instrument::Wave::Noise:
            break;
    }
    return 0;
}

// Goes evenly in semitones, one sample at a time.
class Glide {
public:
    Glide(double from, double to, std::size_t samples)
        : now(from), factor(from == to ? 1 : std::pow(to / from, 1.0 / samples)) {}

    double Now() const { return now; }
    bool Moves() const { return factor != 1; }
    void Step() { now *= factor; }

private:
    double now;
    double factor;
};

// Two simple filters in a row.
class LowPass {
public:
    LowPass(const Slide& slide, std::size_t samples)
        : hertz(slide.from.hertz, slide.to.hertz, samples), open(slide.from.hertz == 0) {
        Tune();
    }

    float Pass(float value) {
        if (open) {
            return value;
        }
        first += share * (value - first);
        second += share * (first - second);
        if (hertz.Moves()) {
            hertz.Step();
            Tune();
        }
        return second;
    }

private:
    void Tune() { share = static_cast<float>(1 - std::exp(-FullTurn * hertz.Now() / SampleRate)); }

    Glide hertz;
    bool open;
    float share = 0;
    float first = 0;
    float second = 0;
};

// How loud a note is, sample by sample.
class Envelope {
public:
    Envelope(const Instrument& instrument, std::size_t samples)
        : volume(static_cast<float>(instrument.volume)),
          curve(static_cast<float>(instrument.curve)),
          attack(std::min(static_cast<float>(instrument.attack * SampleRate),
                          static_cast<float>(samples))),
          end(static_cast<float>(samples)) {}

    float At(std::size_t sample) const {
        float at = static_cast<float>(sample);
        if (at < attack) {
            return volume * at / attack;
        }
        float left = (end - at) / (end - attack);
        if (curve == 0) {
            return volume * std::min(1.f, (end - at) / static_cast<float>(LastFade * SampleRate));
        }
        return volume * (curve == 2 ? left * left : std::pow(left, curve));
    }

private:
    float volume;
    float curve;
    float attack;
    float end;
};

std::vector<float> PlayNote(const Instrument& instrument, Slide slide, std::size_t length) {
    std::vector<float> samples(length);
    Glide pitch(slide.from.hertz, slide.to.hertz, length);
    LowPass lowPass(instrument.lowPass, length);
    Envelope envelope(instrument, length);
    bool noise = instrument.wave == Instrument::Wave::Noise;
    NoiseSource chance;
    float held = chance.Draw();
    double phase = 0;
    for (std::size_t i = 0; i < length; ++i) {
        float value = noise ? held : WaveAt(instrument.wave, phase);
        samples[i] = lowPass.Pass(value) * envelope.At(i);

        double growth = pitch.Now() / SampleRate;
        if (instrument.vibratoDepth != 0) {
            double turns = instrument.vibratoRate * i / SampleRate;
            growth = Raise(growth, instrument.vibratoDepth * SineAt(turns - std::floor(turns)));
        }
        pitch.Step();
        phase += growth;
        if (phase >= 1) {
            phase -= std::floor(phase);
            held = chance.Draw();
        }
    }
    return samples;
}

void Mix(std::vector<float>& sum, const std::vector<float>& added, double seconds, float volume) {
    std::size_t start = SampleAt(seconds);
    sum.resize(std::max(sum.size(), start + added.size()));
    for (std::size_t i = 0; i < added.size(); ++i) {
        sum[start + i] += volume * added[i];
    }
}

void PlayPart(const Sound::Part& part, int semitones, std::vector<float>& sum) {
    bool noise = part.instrument.wave == Instrument::Wave::Noise;
    auto raise = [&](Pitch& pitch) {
        if (pitch.named && !noise) {
            pitch.hertz = RaiseInKey(pitch.hertz, semitones);
        }
    };
    // A tune has few different notes and plays them often: each is made once.
    std::map<std::tuple<double, double, std::size_t>, std::vector<float>> made;
    for (const Note& note : part.notes) {
        Slide pitch = note.pitch;
        raise(pitch.from);
        raise(pitch.to);
        std::size_t length = SampleAt(note.length);
        std::vector<float>& samples = made[{pitch.from.hertz, pitch.to.hertz, length}];
        if (samples.empty()) {
            samples = PlayNote(part.instrument, pitch, length);
        }
        Mix(sum, samples, note.start, 1);
    }
}

// What rings beyond the end of a round sounds at the beginning of the next.
void CloseRound(std::vector<float>& sound, std::size_t round) {
    for (std::size_t i = round; i < sound.size(); ++i) {
        sound[i % round] += sound[i];
    }
    sound.resize(round);
}

}  // namespace

int Sound::EchoCount() const {
    int count = 0;
    for (double volume = echoPart; volume >= FaintestEcho; volume *= echoPart) {
        ++count;
    }
    return count;
}

Samples Sound::Render(int semitones) const {
    std::vector<float> sum;
    for (const Part& part : parts) {
        PlayPart(part, semitones, sum);
    }
    if (int echoes = EchoCount()) {
        const std::vector<float> once = sum;
        for (int i = 1; i <= echoes; ++i) {
            Mix(sum, once, i * echoDelay, static_cast<float>(std::pow(echoPart, i)));
        }
    }
    if (isTune) {
        CloseRound(sum, SampleAt(length));
    }
    Samples samples(sum.size());
    std::ranges::transform(sum, samples.begin(), [&](float value) {
        return static_cast<std::int16_t>(
            std::lround(32767 * std::clamp(value * static_cast<float>(volume), -1.f, 1.f)));
    });
    return samples;
}

int CascadeSemitones(int number) {
    constexpr int Stairs[] = {0, 2, 4, 7, 9, 12, 14, 16};
    return Stairs[std::clamp(number, 1, static_cast<int>(std::size(Stairs))) - 1];
}

}  // namespace engine
