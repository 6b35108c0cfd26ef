#pragma once

#include <string>

#include "server/game/Gifts.h"

namespace server {

// What each game has sent within the last minute. When the answer is lost on the way, the player
// tries again, and the friend is to have one life of it, not two.
class JustSent {
public:
    // A session is one login of one game: only that one can try again.
    JustSent(engine::Database& book, std::string session);

    // Players are named here as the game has named them. False: this has come already.
    bool Add(const std::string& to, const Gifts::Kind& kind);

private:
    engine::Database& book;
    std::string session;
};

}  // namespace server
