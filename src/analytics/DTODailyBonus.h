#pragma once

namespace analytics {

// The player has taken the gift of a day.
struct DTODailyBonus {
    int day = 0;  // of the row
    int levelId = 0;
};

}  // namespace analytics
