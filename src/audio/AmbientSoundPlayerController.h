#pragma once

#include <string>

#include "audio/AudioDataBase.h"
#include "engine/sound/AudioSource.h"

namespace audio {

// The sounds of the park under its music: birds, wind, water. One follows the other, and the new
// one swells while the old one fades.
class AmbientSoundPlayerController : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::AudioSource> player1;  // its own, unless told
    engine::Ref<engine::AudioSource> player2;
    std::string ambient_audio_bundle = "audio";
    std::string ambient_audio_container = "AmbientAudioContainer";
    float transitionDuration = 2;  // seconds

    // The player comes there, and it is ready; he goes into a level.
    void EnterPark();
    void LeavePark();

    void PlayAmbient();
    void StopAmbient();
    void SwitchAmbientClip(const std::string& audioContainerName, const std::string& clipName);
    void SetData(const std::string& bundleName, const std::string& containerName);
    bool TrySwitchAmbient();  // when the next one is due

    void WhenCreated() override;
    void EachStep() override { TrySwitchAmbient(); }

private:
    const AudioDataBase* Sounds(const std::string& container) const;
    void Play(const assets::AssetBundleAudioClip& clip);

    engine::Ref<engine::AudioSource> _primaryPlayer;
    engine::Ref<engine::AudioSource> _waitingPlayer;
    double _nextSwapTime = 0;
    bool isInPark = false;
};

}  // namespace audio
