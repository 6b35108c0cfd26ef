#include "server/game/EventWeeks.h"

#include <algorithm>

#include "engine/base/Clock.h"

namespace server {

using engine::Clock::Day;

FIELDS(EventWeeks::Week, whole, weekdays, weekend, quiet, sunday)
FIELDS(EventWeeks, weeks)

constexpr std::int64_t OneWeek = 7 * Day;
constexpr std::int64_t FirstMonday = 4 * Day + 10 * 3600;  // of 1970, at 10:00

static std::int64_t NumberOf(std::int64_t time) {
    return (time - FirstMonday) / OneWeek;
}
static std::int64_t StartOf(std::int64_t number) {
    return FirstMonday + number * OneWeek;
}

std::int64_t EventWeeks::Founded(engine::Database& book, std::int64_t now) {
    book.Make("CREATE TABLE IF NOT EXISTS founded (time INTEGER)");
    book.Run("INSERT INTO founded SELECT ? WHERE NOT EXISTS (SELECT * FROM founded)", {now});
    return book.First("SELECT time FROM founded")["time"].Whole();
}

std::int64_t EventWeeks::MondayBefore(std::int64_t time) {
    return StartOf(NumberOf(time));
}

static bool HasAllWeek(const EventWeeks::Week& week, const std::string& id) {
    return week.quiet == id || std::ranges::count(week.whole, id) > 0;
}

const EventWeeks::Week& EventWeeks::InWeek(std::int64_t number) const {
    const auto count = static_cast<std::int64_t>(weeks.size());
    return weeks[(number % count + count) % count];
}

// Weeks in a row are one run, so that nobody begins afresh on a Monday.
EventWeeks::Run EventWeeks::AllWeek(const std::string& id, std::int64_t number,
                                    std::int64_t monday) const {
    const auto most = static_cast<std::int64_t>(weeks.size());
    std::int64_t first = number;
    while (number - first < most && HasAllWeek(InWeek(first - 1), id)) {
        --first;
    }
    std::int64_t next = number + 1;
    while (next - number < most && HasAllWeek(InWeek(next), id)) {
        ++next;
    }
    return {.id = id,
            .start = monday + (first - number) * OneWeek,
            .end = monday + (next - number) * OneWeek};
}

// Who can't have the one has the other: it is asked first, and each knows of the other by its
// conditions.
static void AddTurn(std::vector<EventWeeks::Run>& runs, const std::string& id, const char* instead,
                    EventWeeks::Run time) {
    time.id = instead;
    runs.push_back(time);
    if (!id.empty() && id != instead) {
        time.id = id;
        time.priority = 1;
        runs.push_back(time);
    }
}

void EventWeeks::AddWeek(std::vector<Run>& runs, std::int64_t number, std::int64_t monday) const {
    const Week& week = InWeek(number);
    const std::int64_t friday = monday + 4 * Day;
    const std::int64_t next = monday + OneWeek;
    AddTurn(runs, week.weekdays, InsteadOnWeekdays, {.start = monday, .end = friday});
    AddTurn(runs, week.weekend, InsteadAtWeekends, {.start = friday, .end = next});
    if (!week.sunday.empty()) {
        runs.push_back({.id = week.sunday, .start = next - Day, .end = next});
    }
    std::vector<std::string> allWeek = week.whole;
    if (!week.quiet.empty()) {
        allWeek.push_back(week.quiet);
    }
    for (const std::string& id : allWeek) {
        const Run run = AllWeek(id, number, monday);
        if (!std::ranges::count(runs, run)) {  // it may have begun in the week before
            runs.push_back(run);
        }
    }
}

std::vector<EventWeeks::Run> EventWeeks::RunsAt(std::int64_t now, std::int64_t founded) const {
    std::vector<Run> runs;
    if (!weeks.empty()) {
        const std::int64_t current = NumberOf(now);
        const std::int64_t number = current - NumberOf(founded);
        AddWeek(runs, number, StartOf(current));
        AddWeek(runs, number + 1, StartOf(current + 1));
    }
    return runs;
}

}  // namespace server
