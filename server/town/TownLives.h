#pragma once

#include <vector>

#include "server/game/Gifts.h"
#include "server/game/GivenLives.h"
#include "server/town/Town.h"

namespace server {

// The lives that people of the town give and ask for. They are friends of whoever has signed in to
// the friends' network. Nothing runs for them: what they will do lies in the book with its moment.
class TownLives {
public:
    explicit TownLives(engine::Database& book);

    // The player has asked them for a life: three at most of those who are awake give one.
    void Answer(const Player& player, std::vector<const Town::Neighbour*> asked);

    // One of them is out of lives today.
    void AskOnceADay(const Player& player);

private:
    void Give(const Player& player, const Town::Neighbour& one, std::int64_t when);

    engine::Database& book;
    Gifts gifts;
    GivenLives lives;
};

}  // namespace server
