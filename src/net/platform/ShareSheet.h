#pragma once

#include <functional>
#include <string>

namespace net {

// Where a phone asks the player to whom a text goes. A build for one sets Open before the game
// starts; that of this machine is tools/social/LocalShare.cpp.
struct ShareSheet {
    // `returned` is called when the player is back in the game, whatever they have done.
    static inline std::function<void(const std::string& title, const std::string& text,
                                     std::function<void()> returned)>
        Open;
};

}  // namespace net
