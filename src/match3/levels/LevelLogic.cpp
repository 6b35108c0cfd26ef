/*
 * Sets a level up, resets it, and keeps its moves and time. Initialize takes limits and rewards
 * from the balance, creates the mini logics and starts the routine that watches the limit; for a
 * later part it runs again with `again` set and keeps moves, bottle and rewards. Changes of moves
 * and time pass through two setters that also update the panel.
 */
#include "match3/levels/LevelLogic.h"

#include <algorithm>
#include <limits>
#include <ranges>

#include "core/types/SoftCurrencyType.h"
#include "engine/base/BeginAnew.h"
#include "engine/base/Log.h"
#include "engine/scene/Routines.h"
#include "game/LevelLines.h"
#include "match3/levels/LevelPanel.h"
#include "match3/moves/SessionAssistant.h"

namespace match3 {

FIELDS(LevelLogic)

static const engine::BeginAnew people([] { LevelLogic::debugMode = false; });

// Stands for moves without limit in a timed session.
constexpr int EndlessMoves = std::numeric_limits<int>::max();

void LevelLogic::Initialize(FieldData& data, bool again) {
    const settings::LevelBalance* balance = SessionAssistant::Level().Balance();
    _skipReward = false;
    if (!again) {
        MakeBottle(balance, data);
        OnFirstMoveMaked.Add(this, &LevelLogic::TellFirstMove);
        TakeRewards(balance);
    }
    if (game::LevelLines* lines = game::LevelLines::Instance()) {
        lines->Match3Entered(true);
    }
    // Must come before StartWatching, which picks its routine by the _timerSession set here.
    TakeLimits(balance, again);
    // The bottle is kept between parts, so it may arrive full; its energy is then spent at once.
    if (again && _energyBottle->Full()) {
        SpendEnergy();
    }
    _playing = true;
    ++_eventsCount;
    miniLogics.Create(Object(), data, again);
    if (!_finished) {
        waitsForEnd.Release();  // the clock had run out, but the next part has its full time
    }
    StartWatching();
    LevelPanel::SetTimeLimitMode(_timerSession);
}

// Each part of a level has its full time; moves must last for all of them.
void LevelLogic::TakeLimits(const settings::LevelBalance* balance, bool again) {
    constexpr int MovesOfLevelWithoutLimits = 50;
    float time = balance ? static_cast<float>(balance->time) : 0;
    if (!again) {
        _movesCount = balance ? balance->steps : 0;
        // Moves take precedence: 20 steps and 90 seconds make a level of moves, 0 steps and 90
        // seconds a timed one, and 0 of both gets 50 moves.
        _timerSession = time > 0 && _movesCount < 1;
        if (_timerSession) {
            _movesCount = EndlessMoves;
        } else if (_movesCount < 1) {
            _movesCount = MovesOfLevelWithoutLimits;
            if (balance) {
                engine::Log::Warning("Incorrect level limits! set to default moves 50");
            }
        }
        // FirstMove takes any difference between the two counts for a move made, so they must
        // start equal.
        _startMovesCount = _movesCount;
    }
    SetTimeLeft(time);
    SetMovesCount(_movesCount);
}

void LevelLogic::TakeRewards(const settings::LevelBalance* balance) {
    constexpr int CoinsOfLevelWithoutBalance = 50;
    using core::SoftCurrencyType;
    if (!balance) {
        CoinsReward().count += CoinsOfLevelWithoutBalance;
        return;
    }
    rewards = balance->levelRewards;
    if (!rewards.empty()) {
        // Of several entries the last has the level's coins.
        auto fromLast = std::views::reverse(rewards);
        auto coins =
            std::ranges::find(fromLast, SoftCurrencyType::Coins, &settings::LevelReward::type);
        (coins == fromLast.end() ? CoinsReward() : *coins).count = balance->coins;
        return;
    }
    if (balance->coins != 0) {
        CoinsReward().count = balance->coins;
    }
    if (!balance->withoutReward) {
        rewards.push_back({SoftCurrencyType::Stars, 1});
    }
}

void LevelLogic::ResetAll() {
    // Stopped first, or a watching routine could take the zeroed moves or time for a loss.
    engine::Routines::Current().StopAllOf(*this);
    _movesCount = 0;
    _eventsCount = 0;
    _failsCount = 0;
    _timeLeft = 0;
    _lastChainMovesCount = -1;
    _playing = _complete = _failed = _finished = false;
    if (_energyBottle) {
        _energyBottle->ResetBottle();
    }
    miniLogics.ResetAll();
}

void LevelLogic::WhenDestroyed() {
    if (_energyBottle) {
        _energyBottle->Remove();
    }
}

void LevelLogic::SetMovesCount(int moves) {
    _movesCount = moves;
    LevelPanel::SetMovesCount(moves);
}

void LevelLogic::SetTimeLeft(float seconds) {
    _timeLeft = seconds;
    LevelPanel::SetTimeLeft(seconds);
}

int LevelLogic::MovesWith(int more) const {
    // Compares by subtraction because the sum could overflow. Endless moves plus 5 stay endless;
    // 10 plus 5 give 15. The moves left must not be negative.
    return more > EndlessMoves - _movesCount ? EndlessMoves : _movesCount + more;
}

void LevelLogic::AddExtraMoves(int moves) {
    int now = MovesWith(moves);
    // Both counts grow alike, so 20 of 20 become 25 of 25 and FirstMove doesn't mistake the gift
    // for a move.
    _startMovesCount += now - _movesCount;
    SessionAssistant::SetMovesCount(now);
}

}  // namespace match3
