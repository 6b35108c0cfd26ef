#include "audio/AudioManager.h"

#include <gmock/gmock.h>

#include "audio/AudioMixerGroupExtension.h"
#include "audio/spare/AudioSetters.h"
#include "engine/scene/Template.h"
#include "engine/sound/SoundLibrary.h"
#include "flow/SceneSounds.h"
#include "tests/GameBundles.h"
#include "tests/StepUntil.h"

namespace audio {

using engine::Mixer;
using engine::SoundGroup;
using testing::ElementsAre;

class AudioManagerTest : public testing::Test, protected GameBundles {
protected:
    AudioManagerTest() {
        engine::SoundLibrary::AddFolder(engine::Content::DefaultRoot() / "shared/sounds");
        Write("audio/UiAudioContainer.asset",
              "AudioDataBase\n  assetDatas\n    - ui_switch audio tick 0.5\n");
        Write("audio/ParkSounds.asset", "AudioDataBase\n  assetDatas\n    - door audio wood\n");
    }

    AudioManager& Start() {
        AudioManager& audio = AudioManager::CreateInstance(true);
        audio.gameMusic->clip = "park";
        world.Step();
        return audio;
    }

    // What was started since the last call and isn't told to end.
    static std::vector<std::string> Heard() {
        std::vector<std::string> names;
        for (const engine::PlayingSound& playing : Mixer::Sounds()) {
            if (!playing.HasEnded() && !playing.stopped) {
                names.push_back(playing.sound->name);
            }
        }
        Mixer::Reset();
        return names;
    }

    static void GoTo(const std::string& scene) { flow::PlaySoundsOf(scene); }
};

TEST_F(AudioManagerTest, PlaysByNameOnceTheBundleIsThere) {
    AudioManager& audio = Start();
    Heard();
    audio.PlayDefaultUISound(AudioClipType::DefaultSwitch);
    EXPECT_THAT(Heard(), ElementsAre());
    LoadBundles();
    audio.PlayDefaultUISound(AudioClipType::DefaultSwitch);
    ASSERT_EQ(Mixer::Sounds().size(), 1);
    EXPECT_EQ(Mixer::Sounds()[0].how.volume, 0.5f);
    EXPECT_THAT(Heard(), ElementsAre("tick"));
    audio.PlayDefaultUISound(AudioClipType::None);
    audio.PlayUISound("nothing");
    audio.PlaySceneSound("ParkSounds", "window");
    audio.PlaySceneSound("NoSounds", "door");
    EXPECT_THAT(Heard(), ElementsAre());
    audio.PlaySceneSound("ParkSounds", "door");
    EXPECT_THAT(Heard(), ElementsAre("wood"));
}

TEST_F(AudioManagerTest, ThePlayersSwitchesOutliveTheSession) {
    LoadBundles();
    AudioManager& audio = Start();
    EXPECT_TRUE(audio.IsMusicOn());
    audio.SwitchMusic(false);
    audio.SwitchSound(false);
    audio.PlayMusic();
    audio.PlayDefaultUISound(AudioClipType::DefaultSwitch);
    audio.PlaySceneSound("ParkSounds", "door");
    EXPECT_THAT(Heard(), ElementsAre());

    audio.Object().DestroyNow();
    AudioManager& next = Start();
    EXPECT_FALSE(next.IsMusicOn());
    EXPECT_FALSE(next.IsSoundOn());
    next.SwitchMusic(true);
    EXPECT_THAT(Heard(), ElementsAre("park"));
}

TEST_F(AudioManagerTest, TheParksMusicStopsInALevelAndSoundsGoOn) {
    LoadBundles();
    AudioManager& audio = Start();
    audio.PlayMusic();
    GoTo("Match3Scene");
    EXPECT_FALSE(audio.gameMusic->IsPlaying());
    audio.PlaySceneSound("ParkSounds", "door");
    EXPECT_THAT(Heard(), ElementsAre("wood"));
    GoTo("VelmScene");
    EXPECT_TRUE(audio.gameMusic->IsPlaying());
}

TEST_F(AudioManagerTest, ALevelsMusicIsHeardAlone) {
    AudioManager& audio = Start();
    audio.SwitchMusic(false);
    GoTo("Match3Scene");
    audio.SwitchMusic(true);
    EXPECT_EQ(Mixer::Gain(SoundGroup::Music), 0);
    audio.OnVideoStarted();
    audio.OnVideoEnded();
    EXPECT_FALSE(audio.gameMusic->IsPlaying());
    GoTo("VelmScene");
    EXPECT_TRUE(audio.gameMusic->IsPlaying());
}

TEST_F(AudioManagerTest, TheParksBirdsAreHeardOnlyThere) {
    Write("audio/AmbientAudioContainer.asset",
          "AudioDataBase\n  assetDatas\n    - birds audio birds\n");
    LoadBundles();
    AudioManager& audio = Start();
    audio.SwitchMusic(false);
    audio.ambientPlayers->EnterPark();
    EXPECT_THAT(Heard(), ElementsAre("birds"));
    GoTo("Match3Scene");
    audio.SwitchSound(false);
    audio.SwitchSound(true);
    StepUntil([] { return false; }, 1);
    EXPECT_THAT(Heard(), ElementsAre());
    audio.EnterPark();
    audio.ambientPlayers->EnterPark();
    EXPECT_THAT(Heard(), ElementsAre("birds"));
}

TEST_F(AudioManagerTest, TheNightHasMusicOfItsOwn) {
    AudioManager& audio = Start();
    audio.PlayMusic();
    engine::Outline outline =
        engine::ParseOutline("night: MusicWhileSeen music evening, off", "test.scene");
    auto scene = engine::Template::Read(outline);
    engine::SceneObject& night = scene->Make();
    night.SetActive(true);
    EXPECT_THAT(Heard(), ElementsAre("evening"));
    night.SetActive(false);
    EXPECT_EQ(audio.gameMusic->clip, "park");
}

TEST_F(AudioManagerTest, AVideoIsHeardAlone) {
    AudioManager& audio = Start();
    audio.PlayMusic();
    audio.OnVideoStarted();
    EXPECT_FALSE(audio.gameMusic->IsPlaying());
    EXPECT_EQ(Mixer::Gain(SoundGroup::Effects), -80);
    audio.OnVideoEnded();
    EXPECT_TRUE(audio.gameMusic->IsPlaying());
    EXPECT_EQ(Mixer::Gain(SoundGroup::Effects), 0);
    EXPECT_TRUE(audio.IsSoundOn());
}

TEST_F(AudioManagerTest, ASoundByChanceIsSilentUntilItIsFadedIn) {
    Start();
    LoadBundles();
    auto& source = world.Create("stream").Add<engine::AudioSource>();
    auto& sounds = source.Object().Add<RandomAudioClipSetter>();
    sounds.audioSource = &source;
    sounds.audioClips = {{"ParkSounds", "door"}};
    sounds.clipChangeTime = 0.1f;
    sounds.byVisibility = false;
    StepUntil([] { return false; }, 1);
    EXPECT_TRUE(source.IsPlaying());
    EXPECT_EQ(source.Volume(), 0);
    sounds.FadeIn();
    StepUntil([] { return false; }, 1);
    EXPECT_EQ(source.Volume(), 1);
}

TEST(AudioMixerGroupTest, VolumesBecomeDecibels) {
    AudioMixerGroupExtension::SetVolume(SoundGroup::Music, 0);
    EXPECT_EQ(Mixer::Gain(SoundGroup::Music), -80);
    AudioMixerGroupExtension::SetVolume(SoundGroup::Music, 30);
    EXPECT_NEAR(Mixer::Gain(SoundGroup::Music), 26, 0.1);
}

}  // namespace audio
