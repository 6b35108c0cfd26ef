#pragma once

#include <functional>

namespace sdk {

// Finds out who the player is. It may run again: who is known already is known at once.
struct KorvaneIdInitializer {
    static void InitKorvaneId(std::function<void()> callback);
    static void InitKorvaneId(std::function<void(bool)> callback);  // hears whether it worked

    static void LogAccount();  // for testers
};

}  // namespace sdk
