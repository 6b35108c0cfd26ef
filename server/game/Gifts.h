#pragma once

#include <string>

#include "engine/base/Clock.h"
#include "server/game/Players.h"

namespace server {

// What players have sent each other and nobody has taken yet: gifts, requests and letters.
class Gifts {
public:
    // The game names what it takes by these, so of several that are alike the oldest is meant.
    struct Kind {
        std::int64_t type = 0;  // the number of the product; 0: a letter
        bool isRequest = false;
        std::string message;
    };

    static constexpr int Lives = 2;  // as a type

    explicit Gifts(engine::Database& book);

    // It comes at a moment in seconds since 1970, which may be later. Gives its number.
    std::int64_t Send(std::int64_t from, const Player& to, const Kind& kind, std::int64_t amount,
                      std::int64_t when = engine::Clock::Now());
    void TakeBack(std::int64_t number);
    // From one sender. No more are let in: a changed game could fill the player's inbox.
    bool HasManyLetters(const Player& player, std::int64_t from);

    // Of several that are alike only the oldest. The next one comes when that was taken.
    engine::Json::Items WaitingFor(const Player& player);

    // False: there is none.
    bool Take(const Player& player, std::int64_t from, const Kind& kind);

    // A guest has signed in: what waits for them waits for this player, and whoever answers them
    // answers this player.
    void Inherit(const Player& guest, const Player& heir);

private:
    engine::Database& book;
};

}  // namespace server
