#pragma once

#include "engine/base/Maths.h"

namespace events {

// What one sits on at a table: 0 is the armchair next to the cake, then come the piano stool, the
// deckchair, the bench up to place 10 and the folding chairs. Places count from 0 here, and between
// two of them one is on the way from seat to seat.
inline float SeatOf(float place) {
    float seat = 0;
    for (const float last : {0.f, 1.f, 2.f, 9.f}) {  // on each seat
        seat += engine::Clamp01(place - last);
    }
    return seat;
}

}  // namespace events
