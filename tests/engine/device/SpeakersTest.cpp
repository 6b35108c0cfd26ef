/*
 * Plays the game's sounds through the mixer into a recording and compares it with what the sounds
 * render by themselves. Play advances the mixer by steps, lets the speakers follow once per frame,
 * and appends the new samples to one long recording. Places in it are therefore counted in steps
 * since the test began, times the samples of a step.
 */
#include "engine/device/Speakers.h"

#include <gtest/gtest.h>

#include <algorithm>

#include "engine/data/Content.h"
#include "engine/sound/SoundLibrary.h"

namespace engine {

namespace {

constexpr int StepSamples = SampleRate / 60;

class SpeakersTest : public testing::Test {
protected:
    SpeakersTest() { SoundLibrary::AddFolder(Content::DefaultRoot() / "shared/sounds"); }

    // Frames of the game, each of so many steps.
    void Play(int frames, int steps = 1) {
        for (int i = 0; i < frames; ++i) {
            // All steps of a frame come before the one update, as in a slow frame. A sound may
            // thus begin and end before the speakers look.
            for (int step = 0; step < steps; ++step) {
                Mixer::Step();
            }
            speakers.Update();
            Samples part = speakers.Record(steps);
            heard.insert(heard.end(), part.begin(), part.end());
        }
    }

    // The largest difference between what was heard from a moment on and what a sound is.
    int Difference(std::size_t from, const Samples& sound, std::size_t place, std::size_t count) {
        int difference = 0;
        for (std::size_t i = 0; i < count; ++i) {
            // The checked access throws when the recording or the sound is too short, so missing
            // samples can't pass as equal.
            difference = std::max(difference, std::abs(heard.at(from + i) - sound.at(place + i)));
        }
        return difference;
    }

    int LoudestFrom(std::size_t from) {
        auto [lowest, highest] = std::minmax_element(heard.begin() + from, heard.end());
        // The plus widens the sample to int, as the minus does, so that both arguments have the
        // same type and the lowest sample can be negated without overflow.
        return std::max(-*lowest, +*highest);
    }

    Speakers speakers{Speakers::Output::Recording};
    Samples heard;
};

const Sound* GameSound(const char* name) {
    return SoundLibrary::Find(name);
}

}  // namespace

TEST_F(SpeakersTest, MakeTwoSecondsOfTheGameHeard) {
    Play(30);
    EXPECT_EQ(LoudestFrom(0), 0);
    Mixer::Play(GameSound("coin"));
    Play(60);
    // Twelve semitones are an octave. This one starts at step 90, after 30 silent and 60 played
    // ones, and must end within the 30 that follow.
    Mixer::Play(GameSound("coin"), {.semitones = 12});
    Play(30);
    Samples coin = GameSound("coin")->Render();
    Samples highCoin = GameSound("coin")->Render(12);
    EXPECT_LE(Difference(30 * StepSamples, coin, 0, coin.size()), 20);
    EXPECT_LE(Difference(90 * StepSamples, highCoin, 0, highCoin.size()), 20);
}

TEST_F(SpeakersTest, HearAClickThatIsShorterThanAFrame) {
    Mixer::Play(GameSound("tick"));
    Play(2, 4);
    EXPECT_GT(LoudestFrom(0), 3000);
}

TEST_F(SpeakersTest, GoOnWithASilentTuneWhereItIsByNowAndEndItWithoutAClick) {
    // Silent, but the tune isn't stopped: it has to move on while nothing is heard.
    Mixer::SetGain(SoundGroup::Music, -80);
    Voice tune = Mixer::Play(GameSound("park"), {.loops = true, .group = SoundGroup::Music});
    Play(120);
    EXPECT_EQ(LoudestFrom(0), 0);
    Mixer::SetGain(SoundGroup::Music, 0);
    Play(60);
    Samples park = GameSound("park")->Render();
    // The steepest change between neighbouring samples in the tune itself is the measure for a
    // click: stopping must not cause a larger one.
    int largestStep = 0;
    for (std::size_t i = 1; i < park.size(); ++i) {
        largestStep = std::max(largestStep, std::abs(park[i] - park[i - 1]));
    }
    // Its first moments are faded in: look a step later. Tunes are kept at half the rate, so the
    // highest of their sounds are a little softer.
    constexpr int OfHighSounds = 400;
    // What is heard from step 121 on is the tune from its step 122, not from its beginning. The 59
    // steps reach to the end of the recording, step 180, so the tune must last at least 181.
    EXPECT_LE(Difference(121 * StepSamples, park, 122 * StepSamples, 59 * StepSamples),
              OfHighSounds);

    tune.Stop();
    Play(10);
    for (std::size_t i = 121 * StepSamples; i < heard.size(); ++i) {
        ASSERT_LE(std::abs(heard[i] - heard[i - 1]), largestStep + 2) << i;
    }
    EXPECT_EQ(LoudestFrom(heard.size() - StepSamples), 0);
}

}  // namespace engine
