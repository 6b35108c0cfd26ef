#include "engine/sound/Sound.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>
#include <map>
#include <numbers>
#include <thread>

#include "engine/base/Files.h"
#include "engine/data/Content.h"
#include "engine/sound/SoundLibrary.h"
#include "engine/sound/SoundReader.h"
#include "tests/TemporaryFolder.h"

namespace engine {

namespace {

constexpr double Pi = std::numbers::pi;

std::vector<const Sound*> SoundsOfTheGame() {
    SoundLibrary::AddFolder(Content::DefaultRoot() / "shared/sounds");
    return SoundLibrary::All();
}

double ValueAt(const Samples& samples, double seconds) {
    return samples.at(static_cast<std::size_t>(std::lround(seconds * SampleRate))) / 32767.0;
}

// How strong one frequency is from a moment on, for a tenth of a second.
double Strength(const Samples& samples, double start, double hertz) {
    double sine = 0;
    double cosine = 0;
    for (double t = start; t < start + 0.1; t += 1.0 / SampleRate) {
        sine += ValueAt(samples, t) * std::sin(2 * Pi * hertz * t);
        cosine += ValueAt(samples, t) * std::cos(2 * Pi * hertz * t);
    }
    return std::hypot(sine, cosine);
}

// What the ear makes of a sound (the A curve): each corner takes away what lies below or above it.
class Ear {
public:
    double Hear(double value) {
        for (Corner& corner : low) {
            value -= corner.Pass(value);
        }
        for (Corner& corner : high) {
            value = corner.Pass(value);
        }
        return 1.2589 * value;  // 1000 Hz stays as it is
    }

private:
    struct Corner {
        explicit Corner(double hertz) : slope(std::tan(Pi * hertz / SampleRate)) {}

        double Pass(double value) {
            double way = (value - state) * slope / (1 + slope);
            double result = state + way;
            state = result + way;
            return result;
        }

        double slope;
        double state = 0;
    };
    Corner low[4] = {Corner(20.6), Corner(20.6), Corner(107.7), Corner(737.9)};
    Corner high[2] = {Corner(12194), Corner(12194)};
};

// The loudest tenth of a second, in decibels below full scale.
double Loudness(const Samples& samples) {
    constexpr std::size_t Window = SampleRate / 10;
    std::vector<double> sums{0};
    Ear ear;
    for (std::size_t i = 0; i < samples.size() + Window; ++i) {
        double heard = ear.Hear(i < samples.size() ? samples[i] / 32767.0 : 0);
        sums.push_back(sums.back() + heard * heard);
    }
    double loudest = 0;
    for (std::size_t i = Window; i < sums.size(); ++i) {
        loudest = std::max(loudest, sums[i] - sums[i - Window]);
    }
    return 10 * std::log10(loudest / Window);
}

}  // namespace

TEST(Sound, FollowsItsRecipe) {
    struct {
        const char* recipe;
        double seconds;
        double value;
    } cases[] = {
        {"sin 1 1 v1 a0 c0", 0.25, 1},
        {"tri 1 1 v1 a0 c0", 0.125, 0.5},
        {"saw 1 1 v1 a0 c0", 0.75, -0.5},
        {"sqr 1 1 a0 c0", 0.75, -0.3},
        {"noi 2 1 v1 a0 c0", 0.25, -0.5271},  // the first of the series
        {"noi 2 1 v1 a0 c0", 0.75, -0.2615},  // the second
        {"sqr 1 1 v1 a.5 c0", 0.2, 0.4},
        {"sqr 1 1 v1 a0", 0.75, -0.0625},
        {"sqr 1 1 v1 a0 c0", 0.995, -0.5},
        {"saw 1>4 1 v1 a0 c0", 0.5, -0.5573},  // evenly in semitones
        {"saw 1 1 v1 a0 c0 w1,12", 0.25, 0.7945},
        {"sqr 1 1 v1 a0 c0 l1", 0.25, 0.4656},
        {"sqr 1/1 1 v.4 a0 c0", 0.25, 0.8},
        {"sqr 1,1 .1 n.2 @.3 v1 a0 c0", 0.35, 1},
        {"sqr 1,1 .1 n.2 @.3 v1 a0 c0", 0.45, 0},
        {"sqr 1,1 .1 n.2 @.3 v1 a0 c0", 0.55, 1},
        {"sqr 1 .1 v1 a0 c0 echo .5 .3", 0.55, 0.3},
        {"sqr 1 .1 v1 a0 c0 echo .5 .3", 1.05, 0.09},
        {"sqr 1 1 v4 a0 c0", 0.25, 1},
    };
    for (const auto& each : cases) {
        std::vector<Sound> sounds = ReadSounds(std::string("test: ") + each.recipe, "test");
        ASSERT_EQ(sounds.size(), 1u) << each.recipe;
        EXPECT_NEAR(ValueAt(sounds[0].Render(), each.seconds), each.value, 0.002)
            << each.recipe << " at " << each.seconds;
    }
}

TEST(SoundLibrary, ABundlesNewFolderTakesOverItsNames) {
    TemporaryFolder folder;
    Files::Write(folder / "shipped/bells/a.sounds", "library-test: sin A4 .1\n");
    Files::Write(folder / "loaded/bells/a.sounds", "library-test: sin A4 .2\n");
    SoundLibrary::AddFolder(folder / "shipped/bells");
    const Sound* shipped = SoundLibrary::Find("library-test");
    SoundLibrary::AddFolder(folder / "loaded/bells");
    EXPECT_FLOAT_EQ(SoundLibrary::Find("library-test")->length, 0.2f);
    SoundLibrary::AddFolder(folder / "shipped/bells");
    EXPECT_EQ(SoundLibrary::Find("library-test"), shipped);
}

TEST(SoundLibrary, AnEffectDoesNotWaitWhileATuneIsMade) {
    SoundsOfTheGame();
    const Sound& tune = *SoundLibrary::Find("park");
    const Sound& effect = *SoundLibrary::Find("tap");
    EXPECT_FALSE(SoundLibrary::SamplesOf(tune));
    while (!SoundLibrary::SamplesOf(effect)) {
        std::this_thread::yield();
    }
    EXPECT_FALSE(SoundLibrary::SamplesOf(tune));
    SoundLibrary::Finish();
    EXPECT_TRUE(SoundLibrary::SamplesOf(tune));
    SoundLibrary::Forget(tune);
    SoundLibrary::Forget(effect);
}

TEST(Sound, RisesWithTheCascadeButNotInItsNumbers) {
    SoundsOfTheGame();
    struct {
        const char* name;
        int semitones;
        double start;
        double hertz;
    } cases[] = {
        {"coin", 0, 0.1, 1046.5},  // C6
        {"coin", CascadeSemitones(6), 0.1, 2093},
        {"coin", CascadeSemitones(60), 0.1, 2637},
        {"goal", CascadeSemitones(2), 0, 698.5},  // E5 goes to F5, not to F#5
        {"hammer", 12, 0.07, 1245},
    };
    for (const auto& each : cases) {
        Samples samples = SoundLibrary::Find(each.name)->Render(each.semitones);
        double there = Strength(samples, each.start, each.hertz);
        EXPECT_GT(there, 5 * Strength(samples, each.start, each.hertz * 0.94)) << each.name;
        EXPECT_GT(there, 5 * Strength(samples, each.start, each.hertz * 1.06)) << each.name;
    }
}

TEST(Sound, EachOfTheGameIsAsLoudAsItShouldBe) {
    std::map<std::string, double> figures = {{"tap", -31},   {"tick", -31},  {"land", -31},
                                             {"wheel", -31}, {"paws", -31},  {"win", -17},
                                             {"grand", -17}, {"bomb-4", -17}};
    for (const Sound* sound : SoundsOfTheGame()) {
        Samples samples = sound->Render();
        auto [lowest, highest] = std::ranges::minmax(samples);
        EXPECT_LE(std::max(-lowest, +highest), 0.9 * 32767) << sound->name;
        EXPECT_NEAR(samples.size(), sound->length * SampleRate, 2) << sound->name;

        if (sound->isTune) {
            figures[sound->name] = -25;
        }
        bool play = !figures.contains(sound->name);
        EXPECT_NEAR(Loudness(samples), play ? -23 : figures[sound->name], play ? 5 : 1.5)
            << sound->name;
    }
}

TEST(Sound, ATuneGoesRoundWithoutASeam) {
    for (const Sound* sound : SoundsOfTheGame()) {
        if (sound->isTune) {
            Samples samples = sound->Render();
            EXPECT_NEAR(samples.front(), samples.back(), 30) << sound->name;
        }
    }
    // The last note, half a second longer than its step, ends at the beginning.
    std::vector<Sound> sounds = ReadSounds("tune test .5 1\nsqr .5 v1 a0 c0 : . . . 1", "test");
    Samples samples = sounds.at(0).Render();
    EXPECT_EQ(samples.size(), 2u * SampleRate);
    EXPECT_NEAR(ValueAt(samples, 0.25), -1, 0.001);
    EXPECT_NEAR(ValueAt(samples, 0.75), 0, 0.001);
}

}  // namespace engine
