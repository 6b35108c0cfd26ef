#pragma once

namespace tools {

struct NewPlayer {
    // Has the game server forget who plays on this device, forgets it here too, and ends the game:
    // the next start is that of a new player. Without a server it does the same.
    static void Begin();
};

}  // namespace tools
