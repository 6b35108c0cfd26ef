#pragma once

#include <string>

#include "startup/audio/AudioManager.h"
#include "ui/animations/UIBaseWindowAnimation.h"

namespace ui {

// Plays what is called "open" and "close", with a sound each.
class NamedWindowAnimation : public UIBaseWindowAnimation {
    REFLECTED(UIBaseWindowAnimation)
    static constexpr const char* OPEN_ANIMATION_NAME = "open";
    static constexpr const char* CLOSE_ANIMATION_NAME = "close";

    startup::AudioClipType openClipType = startup::AudioClipType::DefaultWindowOpen;
    startup::AudioManager::CustomClipInfo openClipInfo;  // for the type Custom
    startup::AudioClipType closeClipType = startup::AudioClipType::DefaultWindowClose;
    startup::AudioManager::CustomClipInfo closeClipInfo;
    bool playAudio = true;

    void PlayOpenAnimation() override;
    void PlayCloseAnimation() override;
    void UpdateAnimation() override {}

protected:
    virtual void Play(const std::string& id) = 0;

private:
    void PlaySound(startup::AudioClipType type,
                   const startup::AudioManager::CustomClipInfo& custom) const;
};

}  // namespace ui
