/*
 * Registers the parallax values and keeps the player's own switch in the preferences.
 */
#include "settings/ParallaxInfo.h"

#include "core/util/Constants.h"
#include "engine/base/Preferences.h"

namespace settings {

FIELDS(ParallaxInfo, _isParallaxEnabled, lerpCoefficient, rotationMultiplier, curve)

// The key says "mute", but 1 means on.
bool ParallaxInfo::IsUserParallaxEnabled() const {
    return engine::Preferences::GetWhole(core::Constants::PLAYER_PREFS_MUTE_PARALLAX, 1) > 0;
}

void ParallaxInfo::SetIsUserParallaxEnabled(bool enabled) {
    engine::Preferences::SetWhole(core::Constants::PLAYER_PREFS_MUTE_PARALLAX, enabled);
    // Sent after the value is stored, so a listener that reads the switch again gets the new one.
    UserParallaxStatusChanged(enabled);
}

}  // namespace settings
