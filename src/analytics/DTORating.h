#pragma once

#include <string>

namespace analytics {

// The park's rating, as it is when something is reported of it.
struct RatingContext {
    int pointsBalance = 0;
    int ratingLevel = 0;
    int levelId = 0;  // the next one of the main line
    int isClientDepositor = 0;
    std::string bundleVersion;
};

// The park is worth more.
struct DTORating : RatingContext {
    int pointsCount = 0;
    std::string actionId;  // by what
};

// The player has looked at the rating.
struct DTORatingIcon : RatingContext {
    std::string click;
};

}  // namespace analytics
