#pragma once

#include "analytics/AnalyticsUtils.h"

namespace flow {

// This machine, for statistics. What it doesn't tell of itself is empty.
analytics::AnalyticsUtils::DeviceInfo DescribeDevice(const std::string& app_build_version,
                                                     const std::string& userId, bool isTest);

}  // namespace flow
