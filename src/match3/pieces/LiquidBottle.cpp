#include "match3/pieces/LiquidBottle.h"

#include "engine/scene/Time.h"
#include "match3/board/Constants.h"
#include "match3/board/Show.h"
#include "match3/moves/SessionAssistant.h"

namespace match3 {

FIELDS(LiquidBottle, ProccesSpeed)

void LiquidBottle::FillIn(float amount) {
    Show::Sound(Constants::FILLING_JAR);
    _limit = std::clamp(_limit + amount, 0.f, _capacity);
    if (_limit != _progress && !_processing) {
        Follow().Start();
    }
}

// Whoever is told that it is full may empty it at once.
engine::Routine LiquidBottle::Follow() {
    BusyHold busy = SessionAssistant::processing.Take("liquid");
    _processing = true;
    while (_progress != _limit) {
        const float step = ProccesSpeed * engine::Time::Delta();
        _progress = std::clamp(_limit, _progress - step, _progress + step);
        OnProccesing(*this);
        co_await engine::NextStep();
    }
    _processing = false;
    if (Filled()) {
        OnFilled(*this);
    } else if (Emptied()) {
        OnEmptied(*this);
    }
}

}  // namespace match3
