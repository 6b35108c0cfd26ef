#pragma once

namespace audio {

// The sounds that controls and windows make unless they are given others.
enum class AudioClipType {
    Custom,
    DefaultButton,
    DefaultClick,
    DefaultCloseButton,
    DefaultWindowOpen,
    DefaultWindowClose,
    None,
    AppearObject,
    AppearRoads,
    ApprearPlants,
    DefaultPopupOpen,
    DefaultReward,
    DefaultSwitch
};

}  // namespace audio
