#include <utility>

#include "audio/AmbientSoundPlayerController.h"
#include "audio/AudioManager.h"
#include "game/GameController.h"

// What a scene sounds like while it is there.

namespace audio {

using game::GameController;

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

}  // namespace audio
