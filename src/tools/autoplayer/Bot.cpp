#include "tools/autoplayer/Bot.h"

#include <algorithm>
#include <limits>
#include <stdexcept>

#include "core/util/InvokeHelper.h"
#include "engine/base/FindIn.h"
#include "engine/base/IfAlive.h"
#include "engine/base/Log.h"
#include "levelscreen/input/ControlAssistant.h"
#include "levelscreen/lessons/FUEController.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/board/Utils.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "match3/moves/SessionAssistant.h"
#include "tools/autoplayer/LevelWalk.h"

namespace tools {

using engine::FindIn;
using engine::IfAlive;
using match3::FieldAssistant;
using match3::LevelLoadController;
using match3::LevelLogic;
using match3::Move;
using match3::SessionAssistant;

FIELDS(Bot::LevelLimit, levelNum, movesLimit)
FIELDS(Bot, LevelsLimits, Loops, AllLevels, MovesDelay, BombCost, ChipCost, BlockCost, StoneCost,
       FlowerbedCost, BottleCost, HoneyCost, LizardFallCost, AnimalCost, HelperCost, choice)

METHODS(Bot, Work, Restart, NextLevel)

void Bot::WhenCreated() {
    SessionAssistant::OnMovesCountWasChanged.Add(this, &Bot::MovesChanged);
    SessionAssistant::OnShuffle.Add(this, &Bot::Shuffled);
    SessionAssistant::OnEventCountWasChanged.Add(this, &Bot::SomethingHappened);
    SessionAssistant::OnEndSession.Add(this, &Bot::SessionEnded);
}

// --- from level to level

void Bot::Work() {
    Begin();
    work = WorkRoutine().Start();
}

void Bot::Help(int moves) {
    Begin();
    currMovesLimit = SessionAssistant::MovesCount();
    work = PlayMoves(moves).Start();
}

void Bot::Begin() {
    WorkingInstance = this;
    levelscreen::FUEController::Skip();
    collectLogic = dynamic_cast<match3::CollectLevelLogic*>(SessionAssistant::Logic());
    if (!collectLogic) {
        throw std::logic_error("no level is open that could be played");
    }
    run = {};
    refused.clear();
    failsBefore = collectLogic->FailsCount();
    ended = false;
    any = engine::Random::Rules();
}

namespace {

// A won level stops at once, without windows and rewards.
struct ComputerPlays {
    ComputerPlays() { LevelLogic::debugMode = true; }
    ~ComputerPlays() { LevelLogic::debugMode = false; }
};

}  // namespace

engine::Routine Bot::WorkRoutine() {
    SetLimits();
    {
        ComputerPlays plays;
        co_await PlayMoves(std::numeric_limits<int>::max());
    }
    if (!run.won) {
        co_return;
    }
    if (LevelStat* stat = LevelStat::Instance()) {
        stat->AddDataForLevel(LevelLoadController::played.number, run.progress);
        stat->SaveCurrent();
    }
    SessionAssistant::Main().EndSession();
    SessionAssistant::Reset();
    ++elapsed;
    constexpr float Pause = 0.1f;
    if (elapsed <= Loops) {
        core::InvokeHelper::Invoke(IfAlive(this, &Bot::Restart), Pause);
    } else if (AllLevels) {
        core::InvokeHelper::Invoke(IfAlive(this, &Bot::NextLevel), Pause);
    }
}

void Bot::Restart() {
    LevelWalk::Again();
    WorkSoon();
}

void Bot::NextLevel() {
    game::PlayedLevel next = game::Place::Level();
    next.number = LevelLoadController::played.number + 1;
    elapsed = 0;
    if (LevelWalk::Open(next)) {
        WorkSoon();
    }
}

void Bot::WorkSoon() {
    core::InvokeHelper::Invoke(IfAlive(this, &Bot::Work), 2);
}

// More moves aren't a move: the level still waits for its first one.
void Bot::SetLimits() {
    constexpr int UsualMoves = 200;
    constexpr float Seconds = 2000;
    const LevelLimit* own =
        FindIn(LevelsLimits, LevelLoadController::played.number, &LevelLimit::levelNum);
    if (!collectLogic->IsTimerSession()) {
        int limit = own ? own->movesLimit : UsualMoves;
        SessionAssistant::AddExtraMoves(limit - SessionAssistant::MovesCount());
    }
    currMovesLimit = SessionAssistant::MovesCount();
    SessionAssistant::SetTimeLeft(Seconds);
}

// --- one level

namespace {

Bot::Swap SwapOf(const Move& move) {
    return {{move.fromX, move.fromY}, {move.toX, move.toY}};
}

match3::Side SideOf(const Bot::Swap& swap) {
    return *std::ranges::find_if(match3::Utils::straightSides, [&](match3::Side side) {
        return swap.from + match3::Utils::SideOffset(side) == swap.to;
    });
}

// With the touches of a player. A bomb goes off with the second tap.
void Play(const Bot::Swap& swap) {
    match3::Slot& slot = *FieldAssistant::Main().GetSlot(swap.from);
    match3::IHandlerVisitor& visitor = levelscreen::ControlAssistant::Main().Visitor();
    if (swap.from == swap.to) {
        slot.OnPointerClick(visitor);
        slot.OnPointerClick(visitor);
    } else {
        slot.OnPointerSwap(visitor, SideOf(swap));
    }
}

}  // namespace

bool Bot::IsLost() const {
    return ended || !collectLogic || collectLogic->FailsCount() > failsBefore;
}

bool Bot::IsOver() const {
    return IsLost() || collectLogic->IsFinished();
}

engine::Wait Bot::Rest() {
    return match3::Utils::WaitFor([this] { return IsLost() || SessionAssistant::CanIFinish(); },
                                  MovesDelay);
}

engine::Routine Bot::PlayMoves(int most) {
    co_await Rest();
    while (!IsOver() && std::ssize(run.moves) < most) {
        if (SessionAssistant::MovesCount() < 1) {
            co_await engine::Until([this] { return IsOver(); });
            break;
        }
        run.movesNeeded =
            std::max(run.movesNeeded, currMovesLimit - SessionAssistant::MovesCount() + 1);
        co_await TakeTurn();
    }
    run.won = !IsLost() && collectLogic->IsFinished();
    run.progress = Progress();
}

// What the board refuses isn't tried again before another move was played.
engine::Routine Bot::TakeTurn() {
    if (choice == Choice::Blasts && Blast()) {
        co_await Rest();
        co_return;
    }
    const std::optional<Swap> move = ChooseMove();
    if (!move) {
        co_await WaitForShuffle();
        co_return;
    }
    moved = false;
    Play(*move);
    co_await Rest();
    if (moved) {
        run.moves.push_back(*move);
        refused.clear();
    } else {
        refused.push_back(*move);
        ++run.refused;
    }
}

std::optional<Bot::Swap> Bot::ChooseMove() {
    Moves moves = FindCandidates();
    auto dropRefused = [&] {
        std::erase_if(
            moves, [&](const Move& move) { return std::ranges::count(refused, SwapOf(move)) > 0; });
    };
    dropRefused();
    if (sees > 0) {
        KeepSeen(moves);
    }
    if (moves.empty() || choice == Choice::Any) {
        std::ranges::move(FindOtherMoves(), std::back_inserter(moves));
        dropRefused();
    }
    if (moves.empty()) {
        return {};
    }
    return SwapOf(choice == Choice::Any ? any.Pick(moves) : FindBestMove(moves));
}

// Power-ups stand out: so many ways to use them are seen besides.
void Bot::KeepSeen(Moves& moves) {
    any.Shuffle(moves);
    int matches = 0, powerups = 0;
    std::erase_if(moves,
                  [&](const Move& move) { return ++(move.powerup ? powerups : matches) > sees; });
}

engine::Routine Bot::WaitForShuffle() {
    engine::Log::Info("[Bot] : Moves.Count == 0 WAIT Suffle");
    co_await engine::Until([this, seen = SessionAssistant::EventCount()] {
        return IsOver() || (SessionAssistant::EventCount() > seen && SessionAssistant::IsPlaying());
    });
    co_await engine::Seconds(0.1);
    co_await Rest();
}

LevelStat::LevelProgress Bot::Progress() const {
    LevelStat::LevelProgress progress{.movesLimit = currMovesLimit};
    if (collectLogic) {
        progress.moves = currMovesLimit - SessionAssistant::MovesCount();
        for (const engine::Ref<match3::CollectingTask>& goal : collectLogic->TaskList()) {
            progress.collectData.push_back({goal->TargetId, goal->Need(), goal->Collected()});
        }
    }
    return progress;
}

}  // namespace tools
