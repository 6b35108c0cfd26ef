#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "engine/base/Database.h"
#include "engine/data/Fields.h"

namespace server {

// The weeks of live events, as content/tools/EventWeeks.txt tells them.
struct EventWeeks {
    struct Week {
        REFLECTED()
        std::vector<std::string> whole;
        std::string weekdays;
        std::string weekend;
        std::string quiet;   // also all week
        std::string sunday;  // up to Monday, to tell what begins then
    };
    // Once that an event runs, in seconds since 1970.
    struct Run {
        std::string id;
        std::int64_t start = 0;
        std::int64_t end = 0;
        int priority = 0;

        bool operator==(const Run&) const = default;
    };

    REFLECTED()
    std::vector<Week> weeks;

    static constexpr const char* InsteadOnWeekdays = "Click";
    static constexpr const char* InsteadAtWeekends = "NightPicnic";

    // When this server was first asked.
    static std::int64_t Founded(engine::Database& book, std::int64_t now);
    // At 10:00, when events change.
    static std::int64_t MondayBefore(std::int64_t time);

    // Those of this week and of the next one.
    std::vector<Run> RunsAt(std::int64_t now, std::int64_t founded) const;

private:
    const Week& InWeek(std::int64_t number) const;
    Run AllWeek(const std::string& id, std::int64_t number, std::int64_t monday) const;
    void AddWeek(std::vector<Run>& runs, std::int64_t number, std::int64_t monday) const;
};

}  // namespace server
