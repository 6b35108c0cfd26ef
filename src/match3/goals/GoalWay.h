#pragma once

#include <string_view>

#include "engine/base/Registry.h"
#include "match3/board/ChipType.h"
#include "match3/board/FieldAssistant.h"

namespace match3 {

// Some goals ask for one great thing, that counts only once it is there: a panther on its way home,
// a mower, a photo under jelly. Whoever loses should see how near it was. So such a piece says in
// its own file how far those on the board are:
//
//     static const GoalWay mowers(ChipType::Lawnmower, &GoalWay::OfAll<Lawnmower>);
class GoalWay {
public:
    GoalWay(ChipType goal, float (*made)(), const engine::Claim& claim = {});

    // The sum of their WayMade(), which is from 0 to 1 for each.
    template <class Piece>
    static float OfAll() {
        float sum = 0;
        for (const Piece* piece : FieldAssistant::Main().GetCachedItems<Piece>()) {
            sum += piece->WayMade();
        }
        return sum;
    }

    static bool IsKnown(int goal);
    static float Made(int goal);  // 0 without a board, and for goals of many small things

private:
    engine::Registered known;
};

}  // namespace match3
