/*
 * Plays board sounds and music through the static mixer and reads back what it recorded: how many
 * sounds, at which pitch and volume. The shipped bundles provide the sound data, and each test
 * starts from a reset mixer and closes the assets again. World and mixer advance together, since
 * pauses between sounds decide the outcome.
 */
#include "levelscreen/view/AudioAssistant.h"

#include <gtest/gtest.h>

#include "assets/bundles/AssetBundlesLoader.h"
#include "engine/data/Assets.h"
#include "engine/data/Content.h"
#include "engine/scene/World.h"

namespace levelscreen {

class BoardAudio : public testing::Test {
protected:
    BoardAudio() {
        engine::Mixer::Reset();
        assets::AssetBundlesLoader::LoadShippedBundles();
        audio.audioData = engine::Assets::Get<BoardSounds>("match3:settings/BoardSounds");
        audio.fieldMusic = {"level"};
        world.Step();
    }
    ~BoardAudio() override {
        engine::Mixer::Reset();
        engine::Assets::UnloadAll();
        engine::Content::Close();
    }
    void Step(int steps) {
        for (int i = 0; i < steps; ++i) {
            world.Step();
            engine::Mixer::Step();
        }
    }
    // Reports a match, plays its sound and reads the pitch of the newest entry. The four steps at
    // the end keep the next shot from being dropped as a repeat of this one.
    int SemitonesOfNextMatch() {
        audio.OnCollapseGroup({});
        AudioAssistant::Shot("ChipCrush");
        int semitones = engine::Mixer::Sounds().back().how.semitones;
        Step(4);
        return semitones;
    }

    // Has to stand before audio, whose initializer creates its object in this world.
    engine::World world;
    AudioAssistant& audio = world.Create("audio").Add<AudioAssistant>();
};

TEST_F(BoardAudio, PlaysOnceWhatIsAskedForManyTimesAtOnce) {
    AudioAssistant::Shot("ChipCrush");
    AudioAssistant::Shot("ChipCrush");
    AudioAssistant::Shot("no such sound");
    EXPECT_EQ(engine::Mixer::Sounds().size(), 1u);
    Step(4);
    AudioAssistant::Shot("ChipCrush");
    EXPECT_EQ(engine::Mixer::Sounds().size(), 2u);
}

TEST_F(BoardAudio, RisesWithEachMatchOfAMove) {
    for (int semitones : {0, 2, 4}) {
        EXPECT_EQ(SemitonesOfNextMatch(), semitones);
    }
    audio.MovesChanged(20, 19);
    EXPECT_EQ(SemitonesOfNextMatch(), 0);
}

TEST_F(BoardAudio, RisesWhileCoinsFollowEachOther) {
    auto semitonesAfter = [&](int steps) {
        Step(steps);
        AudioAssistant::Shot("CoinsAdd");
        return engine::Mixer::Sounds().back().how.semitones;
    };
    // Ten steps between coins raise the pitch by 2 semitones each time, while a pause of 60 starts
    // again at 0.
    EXPECT_EQ(semitonesAfter(0), 0);
    EXPECT_EQ(semitonesAfter(10), 2);
    EXPECT_EQ(semitonesAfter(10), 4);
    EXPECT_EQ(semitonesAfter(60), 0);
}

TEST_F(BoardAudio, BringsTheMusicBackHoweverOftenItWasFaded) {
    AudioAssistant::PlayMusic("Field");
    Step(120);
    AudioAssistant::FadeMusic(1, 0.5f, 0.5f, 0);
    Step(40);
    EXPECT_EQ(engine::Mixer::Sounds()[0].how.volume, 0);
    // This fade begins while the volume is 0. Were that taken as the level to return to, the music
    // would stay silent.
    AudioAssistant::FadeMusic(1, 0.5f, 0.5f, 0);
    Step(150);
    EXPECT_EQ(engine::Mixer::Sounds()[0].how.volume, 1);
}

}  // namespace levelscreen
