/*
 * Lets a setting turn reporting off, except in a production build, which ignores it.
 */
#include "analytics/AnalyticsSettings.h"

#include "game/settings/ResourceManager.h"

namespace analytics {

FIELDS(AnalyticsSettings, disable)

bool AnalyticsSettings::Disable() const {
    return disable && !game::ResourceManager::GetGeneralSettings().IsProductionBuild();
}

}  // namespace analytics
