#pragma once

#include <string>

#include "engine/data/DataAsset.h"

namespace sdk {

// What a build for a phone knows of itself. A desktop has no such file.
class PreBuildSettings : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "PreBuildSettings";

    std::string iosBuildNumber;
    int androidBundleVersionCode = 0;
    int defaultOrientation = -1;  // as OrientationLocker counts them; below 0: none
};

}  // namespace sdk
