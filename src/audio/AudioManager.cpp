#include "audio/AudioManager.h"

#include "assets/bundles/AssetBundlesLoader.h"
#include "audio/AudioMixerGroupExtension.h"
#include "core/util/Constants.h"
#include "engine/base/FindIn.h"
#include "engine/base/Preferences.h"

namespace audio {

using core::Constants;
using engine::SoundGroup;

FIELDS(AudioManager)
FIELDS(AudioManager::CustomClipInfo, customClipContainerName, customClipName)
NAMES(AudioClipType, Custom, DefaultButton, DefaultClick, DefaultCloseButton, DefaultWindowOpen,
      DefaultWindowClose, None, AppearObject, AppearRoads, ApprearPlants, DefaultPopupOpen,
      DefaultReward, DefaultSwitch)

constexpr const char* UI_AUDIO_CONTAINER = "UiAudioContainer";

struct ClipOfType {
    AudioClipType type;
    const char* name;
};
constexpr ClipOfType DefaultClips[]{{AudioClipType::DefaultButton, "ui_button"},
                                    {AudioClipType::DefaultClick, "ui_click"},
                                    {AudioClipType::DefaultCloseButton, "ui_window_close"},
                                    {AudioClipType::DefaultWindowOpen, "ui_window_in"},
                                    {AudioClipType::DefaultWindowClose, "ui_window_out"},
                                    {AudioClipType::AppearObject, "appear_objects"},
                                    {AudioClipType::AppearRoads, "appear_roads"},
                                    {AudioClipType::ApprearPlants, "appear_plants"},
                                    {AudioClipType::DefaultPopupOpen, "ui_popup"},
                                    {AudioClipType::DefaultReward, "ui_reward"},
                                    {AudioClipType::DefaultSwitch, "ui_switch"}};

// Null before the bundle is there, and without such a database.
static const AudioDataBase* FindSounds(const std::string& container) {
    const std::string bundle = Constants::AUDIO_BUNDLE_NAME;
    assets::AssetBundlesLoader* loader = assets::AssetBundlesLoader::Instance();
    return loader && loader->IsAssetBundleLoaded(bundle)
               ? loader->GetBundleAssetByName<AudioDataBase>(bundle, container)
               : nullptr;
}

// --- its sources

void AudioManager::Init() {
    gameMusic = AddSource(SoundGroup::Music);
    gameMusic->loop = true;
    gameMusic->fade = 1;
    uiAudioSource = AddSource(SoundGroup::Effects);
    sceneAudioSource = AddSource(SoundGroup::Effects);
    ambientPlayers = &Object().Add<AmbientSoundPlayerController>();
}

engine::AudioSource* AudioManager::AddSource(SoundGroup group) {
    auto& source = Object().Add<engine::AudioSource>();
    source.group = group;
    return &source;
}

void AudioManager::WhenStarted() {
    UpdateAll();
    StopMusic();
}

void AudioManager::EnterPark() {
    m_scene = true;
    UpdateMusicPlayers();
    UpdateSources();
}

void AudioManager::EnterLevel() {
    m_scene = false;
    StopMusic();
    UpdateSources();
}

// --- the player's switches; the stored ones say "mute"

static bool IsStoredOn(const char* muteKey) {
    return engine::Preferences::GetWhole(muteKey) != 1;
}

static void StoreOn(const char* muteKey, bool on) {
    engine::Preferences::SetWhole(muteKey, on ? 0 : 1);
    engine::Preferences::Flush();
}

void AudioManager::SwitchMusic(bool on) {
    if (on == m_musicOn) {
        return;
    }
    m_musicOn = on;
    StoreOn(Constants::PLAYER_PREFS_MUTE_MUSIC, on);
    UpdateMusicPlayers();
}

void AudioManager::SwitchSound(bool on) {
    if (on == m_soundOn) {
        return;
    }
    m_soundOn = on;
    StoreOn(Constants::PLAYER_PREFS_MUTE_SOUND, on);
    UpdateSources();
    UpdateSoundSources();
}

void AudioManager::UpdateAll() {
    m_musicOn = IsStoredOn(Constants::PLAYER_PREFS_MUTE_MUSIC);
    m_soundOn = IsStoredOn(Constants::PLAYER_PREFS_MUTE_SOUND);
    UpdateMusicPlayers();
    UpdateSources();
    UpdateSoundSources();
}

void AudioManager::UpdateMusicPlayers() {
    gameMusic->SetEnabled(m_musicOn);
    AudioMixerGroupExtension::SetVolume(SoundGroup::Music, m_musicOn ? 1 : 0);
    PlayMusic();
}

void AudioManager::UpdateSources() {
    AudioMixerGroupExtension::SetVolume(SoundGroup::Effects, m_soundOn ? 1 : 0);
    uiAudioSource->SetEnabled(m_soundOn);
    sceneAudioSource->SetEnabled(m_soundOn && m_scene);
}

void AudioManager::UpdateSoundSources() {
    if (m_soundOn) {
        ambientPlayers->PlayAmbient();  // which is silent outside of the park
    } else {
        ambientPlayers->StopAmbient();
    }
}

void AudioManager::OnVideoStarted() {
    m_musicOn = m_soundOn = false;
    UpdateMusicPlayers();
    UpdateSources();
    UpdateSoundSources();
}

// --- playing

void AudioManager::PlayMusic() {
    if (m_scene && !gameMusic->IsPlaying()) {
        gameMusic->Play();
    }
}

void AudioManager::PlayUISound(const std::string& clipName) {
    AudioManager* audio = Instance();
    const AudioDataBase* sounds = audio ? FindSounds(UI_AUDIO_CONTAINER) : nullptr;
    if (const assets::AssetBundleAudioClip* clip =
            sounds ? sounds->GetAudioData(clipName) : nullptr) {
        audio->uiAudioSource->PlayOneShot(clip->GetSource(), clip->volumeScale);
    }
}

void AudioManager::PlayDefaultUISound(AudioClipType type) {
    if (const ClipOfType* clip = engine::FindIn(DefaultClips, type, &ClipOfType::type)) {
        PlayUISound(clip->name);
    }
}

void AudioManager::PlaySound(AudioClipType type, const CustomClipInfo& custom) {
    if (type == AudioClipType::Custom) {
        PlaySceneSound(custom.customClipContainerName, custom.customClipName);
    } else {
        PlayDefaultUISound(type);
    }
}

void AudioManager::PlaySceneSound(const std::string& audioContainerName,
                                  const std::string& clipName) {
    AudioManager* audio = Instance();
    if (const assets::AssetBundleAudioClip* clip =
            audio ? audio->GetAssetBundleAudioClip(audioContainerName, clipName) : nullptr) {
        bool inPark = audio->sceneAudioSource->IsEnabled();
        (inPark ? audio->sceneAudioSource : audio->uiAudioSource)
            ->PlayOneShot(clip->GetSource(), clip->volumeScale);
    }
}

const assets::AssetBundleAudioClip* AudioManager::GetAssetBundleAudioClip(
    const std::string& audioContainerName, const std::string& clipName) const {
    if (audioContainerName.empty() || clipName.empty()) {
        return nullptr;
    }
    const AudioDataBase* sounds = FindSounds(audioContainerName);
    const assets::AssetBundleAudioClip* clip = sounds ? sounds->GetAudioData(clipName) : nullptr;
    if (sounds && !clip) {
        engine::Log::Error("Not Found audio file {0}", clipName);
    }
    return clip;
}

}  // namespace audio
