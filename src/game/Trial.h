#pragma once

#include "game/PlayedLevel.h"

namespace game {

// A level that is only tried, from the testers' panel or an editor, touches nothing of the
// player's: until he is back in the park nothing is saved, and there he finds all as it was.
struct Trial {
    static void Begin(PlayedLevel level);  // makes it Place::Level()
    static bool GoesOn();                  // then nobody outside hears of what happens, either
    static bool End();                     // leads to the park; false when there was none
};

}  // namespace game
