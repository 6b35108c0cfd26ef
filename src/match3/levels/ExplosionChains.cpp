#include <algorithm>

#include "match3/board/Constants.h"
#include "match3/levels/LevelLogic.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/powerups/Bomb.h"

// Bombs that go off in one move are a chain: from the second on they give more energy.

namespace match3 {

void LevelLogic::CheckForExplosionChain(const Bomb& bomb) {
    const engine::Vec3 place = bomb.Object().WorldPosition();
    // Bought moves bring the same number of moves left once more.
    const int movesCount = SessionAssistant::MovesMade();
    if (movesCount != _lastChainMovesCount) {
        _lastChainMovesCount = movesCount;
        _chainLength = 1;
        _lastExplosionPos = place;
        _hasExplosionChain = false;
        return;
    }
    _lastExplosionPos = _lastExplosionPos + place;
    if (++_chainLength == 2) {
        _hasExplosionChain = true;
        ExplosionChainRoutine(movesCount).Start();
    }
}

// It ends when no further bomb has gone off for a while.
engine::Routine LevelLogic::ExplosionChainRoutine(int movesCount) {
    constexpr float Pause = 0.055f;
    constexpr int QuietPauses = 4;
    int length = _chainLength;
    engine::Vec3 places = _lastExplosionPos;
    for (int quiet = 0; quiet < QuietPauses; ++quiet) {
        co_await engine::Seconds(Pause);
        if (SessionAssistant::MovesMade() == movesCount && _chainLength > length) {
            length = _chainLength;
            places = _lastExplosionPos;
            quiet = -1;
        }
    }
    if (SessionAssistant::MovesMade() == movesCount) {
        _hasExplosionChain = false;
    }
    const engine::Vec3 middle = places / static_cast<float>(length);
    EventManager::Notify(&ICoreTaskLogic::ExplosiveChainEnd, middle,
                         std::min(length, Constants::BOMBS_MAX_CHAIN));
}

}  // namespace match3
