/*
 * Writes a duration as the largest unit that fits and the next smaller one, using a translated
 * format from the common sheet. The units are tried from days downwards, and what is below a
 * minute is shown in seconds.
 */
#include "core/localization/TimeFormatManager.h"

#include "core/localization/Language.h"
#include "core/util/Constants.h"
#include "engine/base/Clock.h"
#include "engine/base/Format.h"

namespace core {

std::string TimeFormatManager::FormatTime(TimeFrom largest, std::int64_t seconds) {
    struct Unit {
        TimeFrom from;
        const char* key;
        std::int64_t length;
        std::int64_t smaller;  // the unit that is shown beside it
    };
    constexpr Unit units[] = {{TimeFrom::Days, "TimerFormat.Days", engine::Clock::Day, 3600},
                              {TimeFrom::Hours, "TimerFormat.Hours", 3600, 60},
                              {TimeFrom::Minutes, "TimerFormat.Minutes", 60, 1}};
    for (const Unit& unit : units) {
        bool wanted = largest >= unit.from && largest <= TimeFrom::Days;
        // 7500 seconds from Hours give 7500 / 3600 = 2 and 300 / 60 = 5. From Minutes the hours
        // are passed over, which gives 125 and 0.
        if (wanted && seconds / unit.length != 0) {
            return engine::Format(Language::Get(unit.key, Constants::LOCALIZATION_SHEET_COMMON),
                                  seconds / unit.length, seconds % unit.length / unit.smaller);
        }
    }
    return engine::Format(
        Language::Get("TimerFormat.Seconds", Constants::LOCALIZATION_SHEET_COMMON), seconds);
}

}  // namespace core
