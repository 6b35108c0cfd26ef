#pragma once

#include "engine/canvas/Toggle.h"
#include "engine/scene/Routine.h"

namespace levelscreen {

// What the player can switch off in a level, and the way out of it.
class UIMatch3SettingsPanel : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Toggle> MuteSoundButton;  // on: it is heard
    engine::Ref<engine::Toggle> MuteMusicButton;
    engine::Ref<engine::Toggle> MuteParallaxButton;
    bool isPaused = false;  // the player is leaving

    void OnButtonMuteEffectAudioClick(bool on);
    void OnButtonMuteMusicClick(bool on);
    void OnButtonMuteParallaxClick(bool on);
    void OnButtonCloseMatch3Click();

    void WhenEnabled() override;

private:
    engine::Routine Pause();
};

}  // namespace levelscreen
