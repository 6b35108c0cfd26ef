#include "settings/AnalyticsSettings.h"

#include "settings/ResourceManager.h"

namespace settings {

FIELDS(AnalyticsSettings, disable)

bool AnalyticsSettings::Disable() const {
    return disable && !settings::ResourceManager::GetGeneralSettings().IsProductionBuild();
}

}  // namespace settings
