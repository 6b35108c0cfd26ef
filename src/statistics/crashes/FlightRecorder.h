#pragma once

#include <cstddef>
#include <string_view>

namespace statistics {

// What a crash report tells beside the stack: the player's last steps, and where he was. It lies
// ready in memory that is always there, since whoever writes it down may have interrupted anything.
class FlightRecorder {
public:
    static constexpr int MostSteps = 100;
    static constexpr std::size_t MostText = 32 * 1024;

    // Forgets what was there. `program` tells versions and device.
    static void Begin(int steps, std::string_view program);

    static void AddStep(std::string_view text);  // on any thread
    static void SetPlace(std::string_view text);

    // Writes it all behind what happened, a line each, and says how long that is. This one may be
    // called in a signal handler.
    static std::size_t Tell(char (&into)[MostText], const char* kind, const char* reason);
};

}  // namespace statistics
