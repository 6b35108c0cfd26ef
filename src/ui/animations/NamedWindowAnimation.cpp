#include "ui/animations/NamedWindowAnimation.h"

namespace ui {

using audio::AudioClipType;
using audio::AudioManager;

FIELDS(NamedWindowAnimation, openClipType, openClipInfo, closeClipType, closeClipInfo, playAudio)

void NamedWindowAnimation::PlayOpenAnimation() {
    Play(OPEN_ANIMATION_NAME);
    PlaySound(openClipType, openClipInfo);
}

void NamedWindowAnimation::PlayCloseAnimation() {
    Play(CLOSE_ANIMATION_NAME);
    PlaySound(closeClipType, closeClipInfo);
}

void NamedWindowAnimation::PlaySound(AudioClipType type,
                                     const AudioManager::CustomClipInfo& custom) const {
    if (playAudio) {
        AudioManager::PlaySound(type, custom);
    }
}

}  // namespace ui
