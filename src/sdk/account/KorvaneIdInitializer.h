#pragma once

#include <functional>

namespace sdk {

// Finds out who the player is. It may run again: who is known already is known at once.
struct KorvaneIdInitializer {
    static void InitKorvaneId(std::function<void()> callback);
    static void InitKorvaneId(std::function<void(bool)> callback);  // hears whether it worked

    // What the SDK and the support desk say is in the game's language, if they speak it.
    static void TellLanguage();

    static void LogAccount();  // for testers
};

}  // namespace sdk
