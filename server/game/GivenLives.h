#pragma once

#include <cstdint>
#include <optional>

#include "server/game/Players.h"

namespace server {

// Who has given whom a life lately, also when it was taken since: else two who ask each other after
// each one would never run out. The moments are those at which the lives come.
class GivenLives {
public:
    static constexpr std::int64_t Hour = 3600;

    explicit GivenLives(engine::Database& book);

    // A friend gives one an hour, so the next may come later. Null: one is on its way already.
    std::optional<std::int64_t> NextFrom(std::int64_t friendly, const Player& to);
    std::int64_t FromTown(const Player& to);  // in the last hour, and on their way

    void Add(std::int64_t from, const Player& to, std::int64_t when);

private:
    engine::Database& book;
};

}  // namespace server
