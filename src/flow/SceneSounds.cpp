#include "flow/SceneSounds.h"

#include <utility>

#include "audio/AudioManager.h"
#include "core/types/GameConstants.h"
#include "flow/SceneLoader.h"
#include "game/GameController.h"

namespace flow {

using audio::AmbientSoundPlayerController;
using audio::AudioManager;
using game::GameController;

void PlaySoundsOf(const std::string& scene) {
    AudioManager* audio = AudioManager::Instance();
    if (!audio) {
        return;
    }
    if (SceneLoader::IsMainScene(scene)) {
        audio->EnterPark();
        GameController::OnGameReady.Add(audio->ambientPlayers.Get(),
                                        &AmbientSoundPlayerController::EnterPark);
        return;
    }
    audio->ambientPlayers->LeavePark();
    if (scene == core::GameConstants::MATCH3_SCENE) {
        audio->EnterLevel();
    }
}

// --- what a scene brings, as long as it is there

class ChangeSceneAmbientSound : public engine::Component {
    REFLECTED(engine::Component)
    std::string ambientAudioBundle;
    std::string ambientAudioContainer;

    void WhenCreated() override {
        if (AmbientSoundPlayerController* ambient = Ambient()) {
            lastBundle = ambient->ambient_audio_bundle;
            lastContainer = ambient->ambient_audio_container;
            GameController::OnGameReady.Add(this, &ChangeSceneAmbientSound::Change);
        }
    }
    void WhenDestroyed() override {
        if (AmbientSoundPlayerController* ambient = Ambient()) {
            ambient->SetData(lastBundle, lastContainer);
        }
    }

private:
    static AmbientSoundPlayerController* Ambient() {
        AudioManager* audio = AudioManager::Instance();
        return audio ? audio->ambientPlayers.Get() : nullptr;
    }
    void Change() {
        Ambient()->SetData(ambientAudioBundle, ambientAudioContainer);
        Ambient()->PlayAmbient();
    }

    std::string lastBundle;
    std::string lastContainer;
};

class ChangeSceneMusic : public engine::Component {
    REFLECTED(engine::Component)
    assets::AssetBundleAudioClip sceneMusic;

    void WhenCreated() override {
        if (AudioManager* audio = AudioManager::Instance()) {
            lastMusic = audio->gameMusic->clip;
            GameController::OnGameReady.Add(this, &ChangeSceneMusic::Change);
        }
    }
    void WhenDestroyed() override {
        if (AudioManager* audio = AudioManager::Instance()) {
            audio->gameMusic->clip = lastMusic;
        }
    }

private:
    void Change() {
        const engine::Sound* music = sceneMusic.GetSource();
        AudioManager* audio = AudioManager::Instance();
        if (music && audio) {
            audio->gameMusic->clip = music->name;
            audio->gameMusic->Play();
        }
    }

    std::string lastMusic;
};

// Music of its own while its object is seen, as the veil of the night is:
//
//     there: SpriteRenderer white, colour #1d14504e, off
//       + MusicWhileSeen music evening
class MusicWhileSeen : public engine::Component {
    REFLECTED(engine::Component)
    engine::SoundName music;

    void WhenEnabled() override { Swap(); }
    void WhenDisabled() override { Swap(); }

private:
    void Swap() {
        if (AudioManager* audio = AudioManager::Instance()) {
            std::swap(audio->gameMusic->clip, music);
            if (audio->gameMusic->IsPlaying()) {
                audio->gameMusic->Play();
            }
        }
    }
};

FIELDS(ChangeSceneAmbientSound, ambientAudioBundle, ambientAudioContainer)
FIELDS(ChangeSceneMusic, sceneMusic)
FIELDS(MusicWhileSeen, music)

}  // namespace flow
