#pragma once

#include "engine/base/Registry.h"

namespace game {

class SaveUserData;

// Something of which a park only ever gets more, as levels and quests. Each feature tells its own:
//
//     static const ParkMeasure levels("levels", [](SaveUserData& save) {
//         return save.progressData.Match3Level;
//     });
class ParkMeasure {
public:
    using Count = int (*)(SaveUserData& save);

    ParkMeasure(const char* name, Count count, const engine::Claim& claim = {});

    // What the feature of that name tells; 0 when there is none.
    static int Of(const char* name, SaveUserData& save);
    // `one` has more of something. When each of two has, only the player knows which to go on with.
    static bool HasMore(SaveUserData& one, SaveUserData& other);

private:
    engine::Registered known;
};

}  // namespace game
