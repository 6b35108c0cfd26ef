#pragma once

#include "game/PlayedLevel.h"

namespace tools {

// How far the player has come on the lines of levels.
struct PlayerProgress {
    // This one of the main line is next, and the tutorials of all before it are known.
    static void Reach(int level);
    // On any line. Where the player hasn't begun one, he doesn't begin it by this.
    static void Reach(const game::PlayedLevel& level);
    static void KnowTutorialsBefore(int level);
    static void ForgetTutorials();  // he has had none yet, however far he is
};

}  // namespace tools
