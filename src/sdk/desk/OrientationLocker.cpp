/*
 * Turns the screen upright and later puts it back. Locking saves the present turn in _before and
 * applies an upright copy of it. Releasing applies the saved one, with the build's default
 * orientation if there is one. A refusal by the platform is logged and comes back as false, never
 * as an exception derived from std::exception.
 */
#include "sdk/desk/OrientationLocker.h"

#include <array>
#include <exception>

#include "core/util/Settings.h"
#include "engine/base/Log.h"
#include "sdk/support/PreBuildSettings.h"

namespace sdk {

using net::ScreenOrientation;
using net::ScreenTurn;
using net::TurningScreen;

// A build counts them in another order.
std::optional<ScreenOrientation> OrientationLocker::GetDefaultOrientation() {
    // The place in this array is the build's number: 0 is Portrait, 2 is LandscapeRight.
    constexpr std::array Numbers{ScreenOrientation::Portrait, ScreenOrientation::PortraitUpsideDown,
                                 ScreenOrientation::LandscapeRight,
                                 ScreenOrientation::LandscapeLeft, ScreenOrientation::AutoRotation};
    const auto* build = core::Settings::Find<PreBuildSettings>();
    // As an unsigned number, -1 becomes the largest there is, so the range check below also
    // catches missing settings and negative values.
    const auto number = static_cast<std::size_t>(build ? build->defaultOrientation : -1);
    return number < Numbers.size() ? std::optional(Numbers[number]) : std::nullopt;
}

// Every desktop refuses, each time: nobody has to hear of it.
static bool TurnTo(const ScreenTurn& turn) {
    try {
        TurningScreen::Set(turn);
        return true;
    } catch (const std::exception& refusal) {
        engine::Log::Info("Orientation exeption: {0}", refusal.what());
        return false;
    }
}

static ScreenTurn Upright(ScreenTurn turn) {
    turn.autorotateToLandscapeLeft = turn.autorotateToLandscapeRight = false;
    turn.autorotateToPortrait = true;
    turn.orientation = ScreenOrientation::Portrait;
    return turn;
}

bool OrientationLocker::LockePortraitMode(bool active) {
    // A second lock must stop here, or _before would be overwritten with the upright turn.
    if (_isPortraitModeActive == active) {
        return false;
    }
    if (active) {
        _before = TurningScreen::Get();
        // After a refusal this stays false, so a release does nothing and the next lock tries
        // again.
        _isPortraitModeActive = TurnTo(Upright(_before));
        return _isPortraitModeActive;
    }
    _isPortraitModeActive = false;
    _before.orientation = _defaultScreenOrientation.value_or(_before.orientation);
    return TurnTo(_before);
}

void OrientationLocker::RepeatPortrait() {
    // Starts from the present turn and leaves _before alone, so that a release still restores what
    // the lock found.
    TurnTo(Upright(TurningScreen::Get()));
}

}  // namespace sdk
