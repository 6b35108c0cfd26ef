#pragma once

#include <filesystem>
#include <functional>
#include <string>

namespace net {

// Where a phone asks the player to whom a text or a picture goes. A build for one sets Open before
// the game starts; that of this machine is tools/social/LocalShare.cpp.
struct ShareSheet {
    struct Letter {
        std::string title;  // of the sheet
        std::string subject;
        std::string text;
        std::filesystem::path picture;  // a PNG; empty: there is none
    };

    // `returned` is called when the player is back in the game, whatever they have done.
    static inline std::function<void(const Letter&, std::function<void()> returned)> Open;

    // One at a time: while the player is away, whoever shares something else hears at once that
    // they are back. False where there is no sheet.
    static bool Show(const Letter& letter, std::function<void()> returned);
};

}  // namespace net
