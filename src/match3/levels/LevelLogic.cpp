#include "match3/levels/LevelLogic.h"

#include "match3/moves/SessionAssistant.h"

namespace match3 {

FIELDS(LevelLogic)

void LevelLogic::Initialize(FieldData& data, bool again) {
    constexpr int MovesOfLevelWithoutLimits = 50;
    // Awaits ABTestVariant: LevelLoadController's balance of the level says how many moves or how
    // much time.
    if (!again) {
        _movesCount = MovesOfLevelWithoutLimits;
    }
    _startMovesCount = _movesCount;
    _playing = true;
    ++_eventsCount;
    miniLogics.Create(Object(), data, again);
    miniLogics.CreateForEveryLevel(Object());
}

void LevelLogic::ResetAll() {
    _movesCount = 0;
    _eventsCount = 0;
    _timeLeft = 0;
    _playing = _complete = _finished = false;
    miniLogics.ResetAll();
}

void LevelLogic::AddExtraMoves(int moves) {
    _startMovesCount += moves;
    SessionAssistant::SetMovesCount(SessionAssistant::MovesCount() + moves);
}

}  // namespace match3
