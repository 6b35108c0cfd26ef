#pragma once

namespace tools {

// How far the player has come on the main line of levels.
struct PlayerProgress {
    // This one is next, and the tutorials of all before it are known.
    static void Reach(int level);
    static void KnowTutorialsBefore(int level);
};

}  // namespace tools
