#pragma once

#include <string>

namespace events {

// Whose tables' gifts the player has, until the server knows it, too.
struct TableGifts {
    static bool IsGiven(const std::string& table);
    static void MarkGiven(const std::string& table);
    static void Forget(const std::string& table);
};

}  // namespace events
