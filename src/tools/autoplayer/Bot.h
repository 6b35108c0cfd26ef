#pragma once

#include <functional>
#include <optional>
#include <vector>

#include "engine/base/Random.h"
#include "engine/scene/Routine.h"
#include "match3/board/Side.h"
#include "match3/goals/CollectLevelLogic.h"
#include "match3/moves/Move.h"
#include "match3/pieces/Chip.h"
#include "tools/autoplayer/LevelStat.h"

namespace match3 {
class Slot;
}  // namespace match3

namespace tools {

// The computer as a player, for all who need one: it plays the open level, turn after turn, and
// then the next one if it is told to. LevelTrial has it play without a window, Match3Test through
// the whole game, and scripts by the step "play".
//
// Each of these has its own .cpp: BotScoring (what a move is worth), BotDiscoveries (the same for
// goals that other things hide), BotPowerups (moves of bombs and rainbows), BotBlasts (power-ups
// that it makes itself).
class Bot : public engine::Component {
    REFLECTED(engine::Component)

    struct LevelLimit {
        REFLECTED()
        int levelNum = 0;
        int movesLimit = 0;
    };

    static inline engine::Ref<Bot> WorkingInstance;  // who began last

    std::vector<LevelLimit> LevelsLimits;  // moves for certain levels; the others have 200
    int Loops = 1;                         // how often a won level is played again
    bool AllLevels = false;                // and then the next
    float MovesDelay = 0.5f;               // seconds for which the board must rest before a move

    // What a move is worth for each thing that it hits.
    int BombCost = 3;  // each piece above three
    int ChipCost = 3;
    int BlockCost = 3;
    int StoneCost = 3;
    int FlowerbedCost = 3;
    int BottleCost = 3;
    int HoneyCost = 3;
    int LizardFallCost = 3;
    int AnimalCost = 12;
    int HelperCost = 2;

    enum class Choice {
        Best,   // what does most for the goals; it doesn't think ahead
        Any,    // finds what no clever player would do
        Blasts  // power-ups out of nothing, one after the other: wins nearly everything
    };
    Choice choice = Choice::Best;
    // Of so many matches it takes the best, as a person who looks no further: 3 is somebody who
    // plays now and then, 5 somebody practised. 0: of all.
    int sees = 0;

    engine::Ref<match3::CollectLevelLogic> collectLogic;
    int elapsed = 0;  // how often the level was won
    int currMovesLimit = 0;

    // --- playing

    // Throws std::logic_error when no level is open.
    void Work();
    engine::Routine WorkRoutine();
    void Restart();
    void NextLevel();
    // So many moves for a player, as in his own game: with his limits, and all that follows a win.
    void Help(int moves);
    bool IsWorking() const { return work.IsRunning(); }

    struct Swap {
        match3::Cell from;
        match3::Cell to;  // the same: a bomb was set off where it lay

        friend bool operator==(const Swap&, const Swap&) = default;
    };

    // What came of the level that is played, or was played last.
    struct Run {
        std::vector<Swap> moves;  // those that the board took
        int refused = 0;
        int shuffles = 0;
        int events = 0;  // moves, and the matches, bombs and all else that came of them
        bool won = false;
        int movesNeeded = 0;                // with fewer the level would have been lost
        LevelStat::LevelProgress progress;  // when it ended
    };
    const Run& LastRun() const { return run; }

    // --- what could be played

    using Moves = std::vector<match3::Move>;

    Moves FindCandidates() const;  // with what they are worth
    static Moves FindBombMoves();
    static Moves FindRainbowMoves();
    // Those that no search for matches finds: into an empty cell, and rockets.
    static Moves FindOtherMoves();
    static const match3::Move& FindBestMove(const Moves& candidates);

    // --- what it is worth: each adds so much to the candidates

    using SlotTest = std::function<bool(const match3::Slot&)>;

    static void CalcMovesPotencialForChipsCollect(Moves& candidates, int goal, int cost);
    static void CalcMovesPotencialForFriable(Moves& candidates, int goal, int cost);
    static void CalcMovesPotencialForSimpleBlockDestroy(Moves& candidates, const SlotTest& test,
                                                        int cost);
    static void CalcMovesPotencialForStoneDestroy(Moves& candidates, int cost);
    // Tests for the cells of a match, for those around it, and for all that a power-up hits.
    static void CalcMovesPotencialForBlockDestroy(Moves& candidates, const SlotTest& inLine,
                                                  const SlotTest& around, const SlotTest& hit,
                                                  int cost);
    static void CalcMovesPotencialForAnimals(Moves& candidates, int cost);
    static void CalcMovesPotencialForLizardFalling(Moves& candidates, int cost);
    static void CalcMovesPotencialForWhales(Moves& candidates, int cost);
    // What lies under, inside or above something else.
    static void CalcMovesPotencialForHidden(Moves& candidates, int goal, int cost);
    // Cannons, rockets and pumpkins do something for the goals when a match beside them feeds them.
    static void CalcMovesPotencialForHelpers(Moves& candidates, int cost);

    // Adds the piece of a cell, or of those straight beside it, if it has that id and isn't there.
    using Chips = std::vector<const match3::Chip*>;
    static void AddChipIn(Chips& chips, int x, int y, int id);
    static void AddChipsNear(Chips& chips, int x, int y, int id);

    void WhenCreated() override;

private:
    void Begin();
    void WorkSoon();
    void SetLimits();
    engine::Routine PlayMoves(int most);
    engine::Routine TakeTurn();
    engine::Routine WaitForShuffle();
    engine::Wait Rest();
    bool IsLost() const;
    bool IsOver() const;
    std::optional<Swap> ChooseMove();
    void KeepSeen(Moves& moves);
    bool Blast();
    void ChoosePowerups();
    std::optional<Swap> SetOffPowerup();
    static bool MakeBombs();
    LevelStat::LevelProgress Progress() const;
    void MovesChanged(int before, int now) { moved = moved || now < before; }
    void Shuffled() { ++run.shuffles; }
    void SomethingHappened() { ++run.events; }
    void SessionEnded() { ended = true; }

    engine::RoutineHandle work;
    Run run;
    int failsBefore = 0;        // moves have been bought before it began
    bool moved = false;         // the board has taken the last move
    std::vector<Swap> refused;  // since the last one that it took
    bool ended = false;         // without a win: no shuffle could help
    engine::Random any;         // its own choices don't change what the board draws
    std::vector<engine::Ref<match3::Chip>> m_PoverUps;  // to be set off
};

}  // namespace tools
