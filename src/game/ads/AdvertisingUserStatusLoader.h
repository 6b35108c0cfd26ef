#pragma once

namespace game {

// Asks the videos' server, once in a start, what it thinks of this player. Scenes and offers may
// depend on it.
struct AdvertisingUserStatusLoader {
    static void Load();
};

}  // namespace game
