#include "sdk/support/PreBuildSettings.h"

namespace sdk {

FIELDS(PreBuildSettings, iosBuildNumber, androidBundleVersionCode, defaultOrientation)

}  // namespace sdk
