#pragma once

#include <functional>
#include <string>

namespace game {

// A tutorial of the park that becomes due with a won level, and is shown when the player comes back
// from one.
struct SchedulableFUE {
    std::string Name;
    std::function<bool()> ShouldScheduleFUE;
    std::function<bool()> ShouldShowFUE;
    bool IsQuenueFUE = false;  // it waits until no other window is open
};

}  // namespace game
