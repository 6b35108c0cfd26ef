#pragma once

namespace game {

// Why the game starts.
enum class Start {
    First,    // the program has begun
    NewSave,  // another save has taken the place of the one that was played
    NewScene  // the player goes to another scene of the park: what was made stays
};

}  // namespace game
