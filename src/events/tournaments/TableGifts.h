#pragma once

#include <string>

namespace events {

// Whose tables' gifts the player has. It stays known when the server knows it, too: a list that was
// on its way then may still say that the gift waits.
struct TableGifts {
    static bool IsGiven(const std::string& table);
    static void MarkGiven(const std::string& table);
};

}  // namespace events
