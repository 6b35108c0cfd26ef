#pragma once

#include <cstdint>

namespace engine {

// What time it is, for everybody: the machine's clock, or one that a test or a script sets and that
// moves on with the game's steps alone.
namespace Clock {

constexpr std::int64_t Day = 24 * 60 * 60;  // in seconds

// UTC, in seconds since 1970.
std::int64_t Now();
double ExactNow();

// Seconds that the local time is ahead of UTC at the given moment, summer time included.
int ZoneOffset(std::int64_t moment);

// Seconds since the program began; never jumps when somebody sets the machine's clock.
double SinceStart();

// From now on time stands still but for Advance().
void UseVirtual(double startSeconds, int zoneOffset = 0);
void Advance(double seconds);  // the machine's clock takes no notice
void UseMachine();

}  // namespace Clock

}  // namespace engine
