#pragma once

#include <cstdint>
#include <filesystem>
#include <optional>
#include <string>

#include "tools/autoplayer/Autoplay.h"

namespace app {

// What the command line says.
struct Options {
    bool help = false;
    std::string script;             // a file of steps to play without a display
    std::string board;              // a match-3 board in letters, to be played and printed
    bool letters = false;           // only says what those mean
    bool steps = false;             // only lists what scenes of the story can do
    tools::AutoplayOrder autoplay;  // a level that the computer plays
    std::string scene;              // a single one; empty: the game as players see it
    std::filesystem::path data;     // where saves and preferences lie; a script has none of its own
    std::filesystem::path accounts;  // the file of the game server; empty: there is none
    bool offline = false;            // without it in any case
    bool workshop = false;           // for testers and designers
    bool selfplay = false;           // nobody is there: the computer plays
    bool log = false;                // at the terminal too, not only beside the saves
    std::string link;                // by which the player opened the game
    std::uint64_t seed = 0;          // 0: another one each time
    std::optional<int> width;        // of the window or of the pictures, in pixels
    std::optional<int> height;

    // Throws std::invalid_argument that says what it doesn't understand.
    static Options Read(int count, char** words);
    static void PrintHelp();

    static std::filesystem::path UsualDataFolder();

    // For whatever has no place of its own.
    void UseFolder(const std::filesystem::path& folder);
};

}  // namespace app
