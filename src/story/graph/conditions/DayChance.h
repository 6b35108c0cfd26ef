#pragma once

#include <cstdint>

namespace story {

// A number from 1 to 99 that is drawn once a day, the same for all players: what happens with a
// chance of 30 happens on each day that draws 30 or less.
int DrawOfDay(int dayOfYear);
int DrawOfToday();  // in UTC

}  // namespace story
