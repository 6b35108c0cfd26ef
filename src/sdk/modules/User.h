#pragma once

#include <cstdint>
#include <limits>
#include <string>

#include "engine/base/Json.h"
#include "engine/data/Fields.h"

namespace sdk {

// A player, as the server of the modules knows them.
struct User {
    REFLECTED()

    static constexpr int NotSet = std::numeric_limits<int>::min();

    std::string id;  // that on the game server
    std::string name;
    std::string aid;  // the number of their avatar
    int level = 0;
    int coins = 0;
    std::string pl;           // the platform
    std::string referrer_id;  // who has invited them
    int ref_score = 0;        // levels won since then
    int taken_score = 0;      // up to where who has invited them was rewarded
    int gv = 0;               // the game's version
    std::string fb;           // in the social network, and in the games services
    std::string gp;
    std::string gc;
    std::string fcm;             // where push messages go
    std::int64_t createdAt = 0;  // in milliseconds
    std::int64_t updatedAt = 0;

    // One that says nothing yet: whatever isn't set stays as the server has it.
    static User Changes();

    bool IsNew() const;  // they came today, and nobody is known to have invited them

    engine::Json Profile() const;  // what is set of all that the game may tell the server
    void Take(const User& changes);
};

}  // namespace sdk
