#include <chrono>
#include <cmath>

#include "engine/base/Clock.h"
#include "engine/base/Files.h"
#include "engine/data/ReadFields.h"
#include "server/Command.h"
#include "server/Settings.h"

namespace server {

using engine::Json;

// When live events run. The file is read anew for each request.
struct EventCalendar {
    struct Entry {
        REFLECTED()
        std::string id;
        std::string from;  // "2026-12-01 18:00", UTC
        double days = 0;   // 0: it never ends
        double every = 0;  // it comes again after so many days; 0: once
        int priority = 0;

        std::string Fault() const {
            return Start() ? "" : "write a date like \"2026-12-01 18:00\"";
        }
        std::optional<double> Start() const;
        Json Next(double now) const;
    };

    REFLECTED()
    std::vector<Entry> entries;

    static EventCalendar Read(const std::filesystem::path& file);
};

FIELDS(EventCalendar::Entry, id, from, days, every, priority)
FIELDS(EventCalendar, entries)

constexpr double Day = 86400;

std::optional<double> EventCalendar::Entry::Start() const {
    std::tm date{};
    const char* rest = strptime(from.c_str(), "%Y-%m-%d %H:%M", &date);
    return rest && *rest == 0 ? std::optional<double>(timegm(&date)) : std::nullopt;
}

// The time that it runs now, else the next one.
Json EventCalendar::Entry::Next(double now) const {
    double start = Start().value_or(0);
    if (every > 0) {
        double over = std::floor((now - start - days * Day) / (every * Day)) + 1;
        start += std::max(over, 0.0) * every * Day;
    }
    return Json::Object({{"id", id},
                         {"priority", priority},
                         {"start", std::llround(start * 1000)},
                         {"end", days > 0 ? std::llround((start + days * Day) * 1000) : -2000}});
}

EventCalendar EventCalendar::Read(const std::filesystem::path& file) {
    EventCalendar calendar;
    engine::Outline outline =
        engine::ParseOutline(engine::Files::Read(file).value_or(""), file.native());
    engine::OutlineLine all;
    all.below = std::move(outline.lines);
    engine::FieldReader reader(outline.file, nullptr);
    reader.ReadBelow(StaticType(), &calendar, all);
    reader.Finish();
    return calendar;
}

static const Command listEvents("events.list.authorize", Who::Player, [](Call&) -> Reply {
    Json events = Json::List();
    for (const auto& entry : EventCalendar::Read(Settings::Get().calendar).entries) {
        if (entry.Start()) {
            events.Add(entry.Next(static_cast<double>(engine::Clock::Now())));
        }
    }
    return events;
});

}  // namespace server
