/*
 * Gives bundleVer its default from GeneralSettings, read anew for each DTOSpecialEvent that
 * doesn't set its own.
 */
#include "analytics/DTOSpecialEvent.h"

#include "core/util/Settings.h"
#include "settings/GeneralSettings.h"

namespace analytics {

int DTOSpecialEvent::MajorBundleVersion() {
    return core::Settings::Get<settings::GeneralSettings>().MajorBundleVersionInt();
}

}  // namespace analytics
