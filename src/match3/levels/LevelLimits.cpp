#include "game/LevelLines.h"
#include "game/save/StorageController.h"
#include "match3/board/Show.h"
#include "match3/board/Utils.h"
#include "match3/levels/LevelLogic.h"
#include "match3/levels/statistics/Match3AnalyiticsController.h"
#include "match3/moves/SessionAssistant.h"
#include "ui/windows/UIMainController.h"

// A level is lost when its moves or its time run out first. One of two routines watches for that;
// both see the first move too.

namespace match3 {

void LevelLogic::StartWatching() {
    _mainRoutineRef.Stop();
    _mainRoutineRef = _timerSession ? TimerRoutine().Start() : MainRoutine().Start();
}

void LevelLogic::SoftRestart() {
    waitsForEnd.Release();
    StartWatching();
}

engine::Routine LevelLogic::FirstMove() {
    co_await engine::Until([this] { return IsFirstMoveMaked || _movesCount != _startMovesCount; });
    ProcessFirstMove();
}

void LevelLogic::ProcessFirstMove() {
    if (IsFirstMoveMaked) {
        return;
    }
    IsFirstMoveMaked = true;
    if (game::LevelLines* lines = game::LevelLines::Instance()) {
        lines->Match3LevelStarted(!_finished);  // a first move that wins costs no life
        game::StorageController::Instance()->SaveAll(game::FromMatch3::Yes);
    }
    OnFirstMoveMaked();
    OnFirstMoveMaked.Clear();
    Match3AnalyiticsController::Tell(&Match3AnalyiticsController::FirstMoveMaked);
}

void LevelLogic::TellFirstMove() {
    EventManager::Notify(&ICoreTaskLogic::FirstMove);
}

engine::Routine LevelLogic::MainRoutine() {
    co_await FirstMove();
    co_await engine::Until([this] { return _movesCount < 1; });
    co_await LimitReached();
    if (IsComplete()) {
        CheckComplete();
        co_return;
    }
    SetMovesCount(0);
    ++_failsCount;
    NoMovesRoutine().Start();
}

// It stands still while the player is asked whether to leave, or whether to buy.
static bool IsClockRunning() {
    const ui::UIMainController* windows = ui::UIMainController::Instance();
    return SessionAssistant::IsPlaying() && SessionAssistant::IsFieldShown() &&
           !(windows && windows->GetLastWindow());
}

engine::Routine LevelLogic::TimerRoutine() {
    constexpr float Tick = 0.1f;
    co_await FirstMove();
    while (_timeLeft > 0) {
        co_await engine::Seconds(Tick);
        if (IsClockRunning()) {
            SessionAssistant::SetTimeLeft(_timeLeft - Tick);
        }
    }
    co_await LimitReached();
    if (IsComplete()) {
        CheckComplete();
        co_return;
    }
    _timeLeft = 0;
    ++_failsCount;
    NoTimeRoutine().Start();
}

// The last move may still win it.
engine::Routine LevelLogic::LimitReached() {
    waitsForEnd = SessionAssistant::inputLock.Take("moves or time have run out");
    co_await Utils::WaitFor(&SessionAssistant::CanIFinish, 0.5f);
}

void LevelLogic::Lose() {
    OnFinishLevelStart();  // a booster that is chosen goes back
    SessionAssistant::Main().PauseSession();
}

engine::Routine LevelLogic::NoMovesRoutine() {
    co_await Utils::WaitFor(&SessionAssistant::CanIWait, 0.05f);
    Lose();
    co_await EventManager::GetSequence<ICoreTaskLogic>(&ICoreTaskLogic::NoMovesRoutine);
}

engine::Routine LevelLogic::NoTimeRoutine() {
    co_await Utils::WaitFor(&SessionAssistant::CanIWait, 0.5f);
    Lose();
    co_await Show::HideBoard(1);
    co_await EventManager::GetSequence<ICoreTaskLogic>(&ICoreTaskLogic::NoTimeRoutine);
}

}  // namespace match3
