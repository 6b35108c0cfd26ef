/*
 * Plays random ambient clips one after another on two audio sources that take turns. EnterPark
 * enables the component and starts the first clip; from then on each step checks whether
 * _nextSwapTime has come. LeavePark stops both sources and disables the component.
 */
#include "audio/AmbientSoundPlayerController.h"

#include "assets/bundles/AssetBundlesLoader.h"
#include "audio/AudioManager.h"
#include "engine/scene/Time.h"

namespace audio {

FIELDS(AmbientSoundPlayerController, player1, player2, ambient_audio_bundle,
       ambient_audio_container, transitionDuration)

void AmbientSoundPlayerController::WhenCreated() {
    for (engine::Ref<engine::AudioSource>* player : {&player1, &player2}) {
        // A source that was assigned beforehand keeps its own fade value.
        if (!*player) {
            *player = &Object().Add<engine::AudioSource>();
            (*player)->fade = 1;
        }
    }
    _primaryPlayer = player1;
    _waitingPlayer = player2;
    SetEnabled(false);
}

void AmbientSoundPlayerController::EnterPark() {
    // Must be set before PlayAmbient, since TrySwitchAmbient refuses to play outside the park.
    isInPark = true;
    PlayAmbient();
}

void AmbientSoundPlayerController::LeavePark() {
    isInPark = false;
    StopAmbient();
}

const AudioDataBase* AmbientSoundPlayerController::Sounds(const std::string& container) const {
    assets::AssetBundlesLoader* loader = assets::AssetBundlesLoader::Instance();
    bool isThere = loader && loader->IsAssetBundleLoaded(ambient_audio_bundle) &&
                   engine::Assets::Has(ambient_audio_bundle + ":" + container);
    return isThere ? loader->GetBundleAssetByName<AudioDataBase>(ambient_audio_bundle, container)
                   : nullptr;
}

bool AmbientSoundPlayerController::TrySwitchAmbient() {
    if (!isInPark || engine::Time::Now() < _nextSwapTime) {
        return false;
    }
    const AudioDataBase* sounds = Sounds(ambient_audio_container);
    const assets::AssetBundleAudioClip* clip = sounds ? sounds->GetRandomAudioData() : nullptr;
    // Without a clip _nextSwapTime stays as it is, so the next step tries again, and the sound
    // begins once the bundle is loaded.
    if (clip) {
        Play(*clip);
    }
    return clip != nullptr;
}

void AmbientSoundPlayerController::Play(const assets::AssetBundleAudioClip& clip) {
    const engine::Sound* sound = clip.GetSource();
    if (!sound) {
        return;
    }
    // After the swap the source that was playing is the waiting one and fades out, while the other
    // takes the new clip from silence.
    std::swap(_primaryPlayer, _waitingPlayer);
    _waitingPlayer->FadeTo(0, transitionDuration);
    _primaryPlayer->clip = sound->name;
    _primaryPlayer->SetVolume(0);
    _primaryPlayer->Play();
    _primaryPlayer->FadeTo(clip.volumeScale, transitionDuration);
    // A clip of 30 seconds started at 100 makes the next one due at 130.
    _nextSwapTime = engine::Time::Now() + _primaryPlayer->ClipLength();
}

void AmbientSoundPlayerController::PlayAmbient() {
    // With the sound off isInPark still holds, so a later PlayAmbient can start without another
    // EnterPark.
    if (AudioManager::HasInstance() && AudioManager::Instance()->IsSoundOn()) {
        SetEnabled(true);
        TrySwitchAmbient();
    }
}

void AmbientSoundPlayerController::StopAmbient() {
    player1->Stop();
    player2->Stop();
    // Lets the next PlayAmbient pick a clip at once, not wait out the stopped one.
    _nextSwapTime = 0;
    SetEnabled(false);
}

void AmbientSoundPlayerController::SwitchAmbientClip(const std::string& audioContainerName,
                                                     const std::string& clipName) {
    const AudioDataBase* sounds =
        isInPark && !clipName.empty() ? Sounds(audioContainerName) : nullptr;
    // An unknown name leaves the current clip playing. A known one starts at once, and the random
    // choice resumes when it ends.
    if (const assets::AssetBundleAudioClip* clip =
            sounds ? sounds->GetAudioData(clipName) : nullptr) {
        Play(*clip);
    }
}

void AmbientSoundPlayerController::SetData(const std::string& bundleName,
                                           const std::string& containerName) {
    ambient_audio_bundle = bundleName;
    ambient_audio_container = containerName;
    // Makes the next step in the park switch to the new container without waiting for the current
    // clip to end.
    _nextSwapTime = 0;
}

}  // namespace audio
