/*
 * Carries two events about the park's rating, one for its growth and one for clicks on it. Each
 * struct keeps its event name and parameter keys beside the fields, while the base parameters are
 * inherited.
 */
#pragma once

#include <string>

#include "analytics/AnalyticsBaseParameters.h"

namespace analytics {

// The park is worth more.
struct DTORating : AnalyticsBaseParameters {
    static constexpr const char* EVENT_NAME = "VelmRating";
    // The PARAM_ strings are keys, and the numbers for them are in the fields below.
    static constexpr const char* PARAM_POINTS_COUNT = "points_count";
    static constexpr const char* PARAM_POINTS_BALANCE = "points_balance";
    static constexpr const char* PARAM_RATING_LEVEL = "rating_level";

    std::string actionId;  // by what
    int pointsCount = 0;
    int pointsBalance = 0;
    int ratingLevel = 0;
};

// The player has looked at the rating.
struct DTORatingIcon : AnalyticsBaseParameters {
    static constexpr const char* EVENT_NAME = "VelmRatingIcon";
    static constexpr const char* PARAM_CLICK = "click";
    // This and INFO_BUTTON_CLICK are values for click, while PARAM_CLICK is its key.
    static constexpr const char* ICON_CLICK = "icon_click";
    static constexpr const char* INFO_BUTTON_CLICK = "info_button_click";

    std::string click;
};

}  // namespace analytics
