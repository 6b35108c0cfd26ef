#pragma once

#include <optional>

#include "net/platform/ScreenTurn.h"

namespace sdk {

// Holds the screen upright while the support desk is open: one writes better so.
class OrientationLocker {
public:
    OrientationLocker() : _defaultScreenOrientation(GetDefaultOrientation()) {}

    // True when the screen has turned. A device may say no: each desktop does.
    bool LockePortraitMode(bool active);
    static void RepeatPortrait();

    // That of the build; none where nobody has said it.
    static std::optional<net::ScreenOrientation> GetDefaultOrientation();

private:
    net::ScreenTurn _before;  // as the lock found it
    bool _isPortraitModeActive = false;
    std::optional<net::ScreenOrientation> _defaultScreenOrientation;
};

}  // namespace sdk
