#pragma once

#include "engine/data/DataAsset.h"

namespace settings {

class AnalyticsSettings : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "AnalyticsSettings";

    bool disable = false;

    bool Disable() const;  // never in production

    // Awaits OstrelBackofficeAnalyticsController: the field ostrelSettings, where and how often it
    // sends.
    // Awaits OstrelTrackerController: the field ostrelTrackerSettings, the events that it reports.
    // Awaits AttributionController: the field attributionSettings, the same for that one.
    // Awaits FacebookController: the field facebookEventSettings.
};

}  // namespace settings
