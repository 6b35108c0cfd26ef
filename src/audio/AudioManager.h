#pragma once

#include <string>

#include "audio/AmbientSoundPlayerController.h"
#include "audio/AudioClipType.h"
#include "audio/AudioDataBase.h"
#include "core/util/MonoSingleton.h"
#include "engine/sound/AudioSource.h"

namespace audio {

// The music and the sounds of everything but the levels, with the player's two switches.
class AudioManager : public core::MonoSingleton<AudioManager> {
    REFLECTED(core::MonoSingleton<AudioManager>)

    engine::Ref<engine::AudioSource> gameMusic;  // the scene gives it its clip
    engine::Ref<engine::AudioSource> uiAudioSource;
    engine::Ref<engine::AudioSource> sceneAudioSource;  // off outside of the park
    engine::Ref<AmbientSoundPlayerController> ambientPlayers;

    bool IsMusicOn() const { return m_musicOn; }
    bool IsSoundOn() const { return m_soundOn; }

    // A sound of a database of its own.
    struct CustomClipInfo {
        REFLECTED()
        std::string customClipContainerName;
        std::string customClipName;
    };

    // Remembered for the next start.
    void SwitchMusic(bool on);
    void SwitchSound(bool on);

    // Its music and sounds are heard there alone.
    void EnterPark();
    void EnterLevel();

    void PlayMusic();  // not in a level, which has its own
    void StopMusic() { gameMusic->Stop(); }

    // Sounds of controls and windows. Nothing is heard for a name that nobody knows, nor before
    // there is a manager.
    static void PlayUISound(const std::string& clipName);
    static void PlayDefaultUISound(AudioClipType type);
    // `custom` is what is heard for the type Custom.
    static void PlaySound(AudioClipType type, const CustomClipInfo& custom);

    // A sound of another database in the bundle "audio".
    static void PlaySceneSound(const std::string& audioContainerName, const std::string& clipName);
    const assets::AssetBundleAudioClip* GetAssetBundleAudioClip(
        const std::string& audioContainerName, const std::string& clipName) const;

    // While a video plays the game is silent; then all is as the player wants it.
    void OnVideoStarted();
    void OnVideoEnded() { UpdateAll(); }

    void Init() override;
    void WhenStarted() override;

private:
    engine::AudioSource* AddSource(engine::SoundGroup group);

    void UpdateAll();
    void UpdateMusicPlayers();
    void UpdateSources();
    void UpdateSoundSources();

    bool m_musicOn = true;
    bool m_soundOn = true;
    bool m_scene = true;  // in the park
};

}  // namespace audio
