#pragma once

#include "engine/base/Registry.h"

namespace game {

class SaveUserData;

// The player goes on with another save. What belongs to them, and not to the park that they leave,
// is put into that one. Each feature tells its own:
//
//     static const TakenAlong inbox("inbox", &PutPresents);
class TakenAlong {
public:
    enum class Left { Own, Guests };  // Guests: of before the player signed in
    using Put = void (*)(SaveUserData& left, SaveUserData& next, Left whose);

    TakenAlong(const char* name, Put put, const engine::Claim& claim = {});

    static void PutAll(SaveUserData& left, SaveUserData& next, Left whose);

private:
    engine::Registered known;
};

}  // namespace game
