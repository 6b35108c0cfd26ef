#pragma once

#include <filesystem>
#include <string>
#include <vector>

namespace server {

// What the command line says.
struct Settings {
    int port = 8080;
    std::filesystem::path accounts = "build/server/accounts.db";
    std::filesystem::path content;   // the game's data: its bundles and its key
    std::filesystem::path bundles;   // newer ones, to be fetched: v2/match3.bundle
    std::filesystem::path calendar;  // when live events run
    std::filesystem::path offers;    // what is sold, and to whom
    bool test = false;               // the command "test" is there
    double clock = 0;                // stands there, in seconds since 1970; 0: this machine's

    // No server, but a look at the players' letters: what the team wants there. See TeamDesk.
    std::vector<std::string> letters;
    int seats = 0;         // no server, but SeatTrial for so many tables
    bool report = false;   // no server, but LevelReport and EventReport
    bool crashes = false;  // no server, but CrashReports

    std::string key;                // what the game signs its requests with
    std::string keyOfModules;       // ... and the maker's modules
    std::string keyOfCrashes;       // by which the game says whose reports they are
    std::string tokenOfBackoffice;  // by which the publisher knows the game; empty: not at all

    // Throws with a sentence for whoever typed it.
    static void Read(int count, char** words);
    static const Settings& Get();
};

}  // namespace server
