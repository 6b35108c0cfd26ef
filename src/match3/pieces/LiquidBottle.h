#pragma once

#include <algorithm>

#include "engine/base/Event.h"
#include "engine/scene/Routine.h"

namespace match3 {

// The liquid in something that is filled little by little. What is poured in is there at once; what
// is seen of it follows, and the level waits for that.
class LiquidBottle : public engine::Component {
    REFLECTED(engine::Component)

    float ProccesSpeed = 5;  // how fast it rises and falls, in units a second

    float Capacity() const { return _capacity; }
    void SetCapacity(float capacity) { _capacity = std::max(capacity, 0.f); }

    float FillingProgress() const { return _progress; }    // what is seen
    float FillingProgressLimit() const { return _limit; }  // where that goes
    bool Filled() const { return _progress >= _capacity; }
    bool Emptied() const { return _progress <= 0; }

    // Less than 0 pours out. More than it holds is lost.
    void FillIn(float amount);

    engine::Event<LiquidBottle&> OnProccesing;  // another level is seen
    engine::Event<LiquidBottle&> OnFilled;      // and when it has come to rest
    engine::Event<LiquidBottle&> OnEmptied;

private:
    engine::Routine Follow();

    float _capacity = 0;
    float _progress = 0;
    float _limit = 0;
    bool _processing = false;
};

}  // namespace match3
