#pragma once

namespace tools {

// Where the game is tried and its levels are made: the testers' panel and the editors. What they
// look like lies in a bundle of its own beside content/, which no build for players has.
struct Workshop {
    // To be called before the bundles are loaded. Throws where this build has none.
    static void AddBundle();

    // Once they are loaded: test mode, without which neither panel nor editors show themselves.
    static void Open();
};

}  // namespace tools
