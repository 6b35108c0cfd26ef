#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

namespace engine {

// One channel, 44100 samples a second.
constexpr int SampleRate = 44100;
using Samples = std::vector<std::int16_t>;

struct Pitch {
    double hertz = 0;
    bool named = false;  // written as a note: rises in a cascade, a number in Hz doesn't
};

// From one pitch to another, evenly in semitones.
struct Slide {
    Pitch from;
    Pitch to;
};

// What a note sounds like: a wave, its way through a low-pass, and how its volume rises and falls.
struct Instrument {
    enum class Wave { Sine, Triangle, Square, Saw, Noise };

    Wave wave = Wave::Sine;
    double volume = 0.3;
    double attack = 0.004;  // seconds
    double curve = 2;       // how steeply it falls; 0 holds until shortly before the end
    double vibratoRate = 0;
    double vibratoDepth = 0;  // in semitones
    Slide lowPass;            // 0 Hz: none
};

// Times are in seconds.
struct Note {
    Slide pitch;
    double start = 0;
    double length = 0;
};

// Something that can be played: which instruments play which notes. Its length is known at once;
// the samples are made when somebody listens.
struct Sound {
    struct Part {
        Instrument instrument;
        std::vector<Note> notes;
    };

    std::string name;
    float length = 0;  // seconds; of a tune: one round
    std::vector<Part> parts;
    double volume = 1;
    double echoDelay = 0;  // seconds
    double echoPart = 0;   // how loud each echo is against the one before it; 0: none
    bool isTune = false;   // goes round without a seam

    int EchoCount() const;

    // Its notes so many semitones higher, or half a tone less where they would leave C major.
    Samples Render(int semitones = 0) const;
};

// How much higher the first, second, third ... of a row sounds: matches of one move, coins that fly
// in one after another.
int CascadeSemitones(int number);

}  // namespace engine
