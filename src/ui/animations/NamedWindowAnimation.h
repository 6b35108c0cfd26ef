#pragma once

#include <string>

#include "audio/AudioManager.h"
#include "ui/animations/UIBaseWindowAnimation.h"

namespace ui {

// Plays what is called "open" and "close", with a sound each.
class NamedWindowAnimation : public UIBaseWindowAnimation {
    REFLECTED(UIBaseWindowAnimation)
    static constexpr const char* OPEN_ANIMATION_NAME = "open";
    static constexpr const char* CLOSE_ANIMATION_NAME = "close";

    audio::AudioClipType openClipType = audio::AudioClipType::DefaultWindowOpen;
    audio::AudioManager::CustomClipInfo openClipInfo;  // for the type Custom
    audio::AudioClipType closeClipType = audio::AudioClipType::DefaultWindowClose;
    audio::AudioManager::CustomClipInfo closeClipInfo;
    bool playAudio = true;

    void PlayOpenAnimation() override;
    void PlayCloseAnimation() override;
    void UpdateAnimation() override {}

protected:
    virtual void Play(const std::string& id) = 0;

private:
    void PlaySound(audio::AudioClipType type,
                   const audio::AudioManager::CustomClipInfo& custom) const;
};

}  // namespace ui
