#include "settings/AnalyticsSettings.h"

#include "core/util/Settings.h"
#include "settings/GeneralSettings.h"

namespace settings {

FIELDS(AnalyticsSettings, disable)

bool AnalyticsSettings::Disable() const {
    return disable && !core::Settings::Get<GeneralSettings>().IsProductionBuild();
}

}  // namespace settings
