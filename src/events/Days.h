#pragma once

#include <cstdint>

namespace events {

// What counts as a new day. Each event that brings something day by day has its own answer, and all
// of them are here: the number of the day that it is now.
struct Days {
    // The days of a calendar, since 1970: where the player is, and in UTC.
    static std::int64_t Local();
    static std::int64_t Utc();
    static std::int64_t UtcAt(std::int64_t time);

    // Attendance: days since the last visit. What is kept of one is its midnight where the player
    // was, as if that were UTC. `now` is what the server says.
    static int SinceVisit(std::int64_t localMidnight, std::int64_t now);
    static std::int64_t LocalMidnight(std::int64_t now);

    // These count from an event's start.
    static int OfCalendar(std::int64_t start);      // one more at each local midnight, from 0 on
    static std::int64_t LeftOfCalendar();           // seconds until the next of them
    static int OfMonth(std::int64_t start);         // at each midnight in UTC, from 0 on
    static int OfReturn(std::int64_t start);        // every 24 hours, from 0 on
    static int OfReturnWindow(std::int64_t start);  // the same, from the start's date in UTC on
    static std::int64_t StartOfReturnWindow(std::int64_t start, int day);
    static int OfParty(std::int64_t start);  // every 24 hours, from 1 on
};

}  // namespace events
