#include "analytics/AnalyticsSettings.h"

#include "core/settings/ResourceManager.h"

namespace analytics {

FIELDS(AnalyticsSettings, disable)

bool AnalyticsSettings::Disable() const {
    return disable && !core::ResourceManager::GetGeneralSettings().IsProductionBuild();
}

}  // namespace analytics
