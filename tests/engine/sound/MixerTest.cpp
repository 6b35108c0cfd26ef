#include "engine/sound/Mixer.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <deque>

#include "engine/scene/Time.h"

namespace engine {

namespace {

class MixerTest : public testing::Test {
protected:
    const Sound* Make(const char* name, float seconds) {
        Sound& sound = sounds.emplace_back();
        sound.name = name;
        sound.length = seconds;
        return &sound;
    }

    static void Steps(int count) {
        for (int i = 0; i < count; ++i) {
            Mixer::Step();
        }
    }

    // How loud a sound is now, over all voices that play it.
    static float Heard(const Sound* sound) {
        float sum = 0;
        for (const PlayingSound& playing : Mixer::Sounds()) {
            sum += playing.sound == sound && !playing.HasEnded() ? Mixer::Loudness(playing) : 0;
        }
        return sum;
    }

    std::deque<Sound> sounds;
};

}  // namespace

TEST_F(MixerTest, AHandleOutlivesItsSound) {
    const Sound* coin = Make("coin", 0.3f);
    Voice voice = Mixer::Play(coin, {.volume = 0.5f});
    Steps(17);
    EXPECT_TRUE(voice.IsPlaying());
    EXPECT_EQ(Heard(coin), 0.5f);
    Steps(1);
    EXPECT_FALSE(voice.IsPlaying());
    Steps(10);
    EXPECT_TRUE(Mixer::Sounds().empty());

    Voice next = Mixer::Play(coin);
    voice.Stop();
    voice.SetVolume(0);
    EXPECT_EQ(next.Volume(), 1);
    EXPECT_FALSE(Mixer::Play(nullptr).IsPlaying());
}

TEST_F(MixerTest, ADelayedSoundBeginsInItsStepUnlessStoppedBefore) {
    const Sound* coin = Make("coin", 1);
    const Sound* star = Make("star", 1);
    Voice voice = Mixer::Play(coin, {.delay = 0.1f});
    Voice stopped = Mixer::Play(star, {.delay = 0.1f});
    Steps(5);
    EXPECT_TRUE(voice.IsPlaying());
    EXPECT_EQ(Heard(coin), 0);
    stopped.Stop(1);
    Steps(1);
    EXPECT_EQ(Heard(coin), 1);
    EXPECT_EQ(Heard(star), 0);
}

TEST_F(MixerTest, TheSameSoundDoesNotBeginTwiceWithinTwoSteps) {
    const Sound* tick = Make("tick", 0.01f);
    std::vector<bool> begins;
    for (int step = 0; step < 7; ++step) {
        begins.push_back(Mixer::Play(tick).IsPlaying());
        Steps(1);
    }
    EXPECT_EQ(begins, (std::vector<bool>{true, false, false, true, false, false, true}));

    // The rule holds for the moment in which they begin.
    Mixer::Reset();
    Mixer::Play(tick, {.delay = 0.1f});
    Mixer::Play(tick, {.delay = 0.1f});
    Steps(6);
    EXPECT_EQ(Heard(tick), 1);
}

TEST_F(MixerTest, InACrowdTheSoundNearestToItsEndMakesRoom) {
    const Sound* loop = Make("rain", 0.1f);
    Voice rain = Mixer::Play(loop, {.loops = true});
    std::vector<Voice> voices;
    for (int i = 0; i < 12; ++i) {
        voices.push_back(Mixer::Play(Make("bomb", i == 5 ? 1 : 2)));
    }
    EXPECT_TRUE(std::ranges::all_of(voices, &Voice::IsPlaying));
    voices.push_back(Mixer::Play(Make("last", 0.5f)));
    EXPECT_FALSE(voices[5].IsPlaying());
    EXPECT_EQ(std::ranges::count_if(voices, &Voice::IsPlaying), 12);
    EXPECT_TRUE(voices.back().IsPlaying());
    EXPECT_TRUE(rain.IsPlaying());
}

TEST_F(MixerTest, TunesFadeInAndTakeOverFromEachOther) {
    const Sound* park = Make("park", 40);
    const Sound* level = Make("level", 40);
    Mixer::PlayTune(park);
    EXPECT_EQ(Heard(park), 0);
    Steps(30);
    EXPECT_NEAR(Heard(park), 0.5, 0.001);
    Mixer::PlayTune(park);
    Steps(30);
    EXPECT_NEAR(Heard(park), 1, 0.001);

    Mixer::PlayTune(level);
    Steps(45);
    EXPECT_NEAR(Heard(park), 0.5, 0.001);
    EXPECT_NEAR(Heard(level), 0.5, 0.001);
    Steps(45);
    EXPECT_EQ(Heard(park), 0);
    EXPECT_NEAR(Heard(level), 1, 0.001);

    Mixer::PlayTune(nullptr);
    Steps(100);
    EXPECT_TRUE(Mixer::Sounds().empty());
}

TEST_F(MixerTest, ATuneGoesOnWhereItWasLeft) {
    const Sound* park = Make("park", 40);
    sounds.back().isTune = true;
    Mixer::PlayTune(park);
    Steps(300);
    Mixer::PlayTune(Make("level", 40));
    Steps(600);
    Mixer::PlayTune(park);
    EXPECT_NEAR(Mixer::Sounds().back().place, 390 * Time::StepSeconds, 0.05);  // 1.5 s of fading
}

TEST_F(MixerTest, MusicSinksToAThirdWhileTheGameIsWon) {
    const Sound* park = Make("park", 40);
    const Sound* coin = Make("coin", 3);
    Mixer::Play(park, {.loops = true, .group = SoundGroup::Music});
    Mixer::Play(Make("win", 1));
    Mixer::Play(coin);
    Steps(20);
    EXPECT_NEAR(Heard(park), 1 / 3., 0.001);
    EXPECT_EQ(Heard(coin), 1);
    Steps(120);
    EXPECT_NEAR(Heard(park), 1, 0.001);
}

TEST_F(MixerTest, GroupsHaveAGain) {
    const Sound* park = Make("park", 40);
    const Sound* coin = Make("coin", 1);
    Mixer::PlayTune(park);
    Steps(60);
    Voice voice = Mixer::Play(coin);
    Mixer::SetGain(SoundGroup::Effects, -80);
    Mixer::SetGain(SoundGroup::Music, -20);
    EXPECT_EQ(Heard(coin), 0);
    EXPECT_NEAR(Heard(park), 0.1, 0.001);
    EXPECT_TRUE(voice.IsPlaying());
    Mixer::SetGain(SoundGroup::Effects, 0);
    EXPECT_EQ(Heard(coin), 1);
}

}  // namespace engine
