#pragma once

#include <functional>
#include <stdexcept>

namespace net {

enum class ScreenOrientation {
    Unknown,
    Portrait,
    PortraitUpsideDown,
    LandscapeLeft,
    LandscapeRight,
    AutoRotation  // as the player holds it
};

// How the screen stands, and where AutoRotation may turn it.
struct ScreenTurn {
    ScreenOrientation orientation = ScreenOrientation::Unknown;
    bool autorotateToLandscapeLeft = false;
    bool autorotateToLandscapeRight = false;
    bool autorotateToPortrait = false;
    bool autorotateToPortraitUpsideDown = false;
};

// A build for a phone sets both before the game starts.
struct TurningScreen {
    static inline std::function<ScreenTurn()> Get = [] { return ScreenTurn(); };
    // Throws, and says why, when the screen doesn't turn: that of a desktop never does.
    static inline std::function<void(const ScreenTurn&)> Set = [](const ScreenTurn&) {
        throw std::runtime_error("this screen stays as it is");
    };
};

}  // namespace net
