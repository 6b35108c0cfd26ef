#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "core/types/BoosterType.h"
#include "core/util/OrderedStep.h"
#include "engine/base/Event.h"
#include "engine/scene/Routine.h"
#include "engine/scene/SceneObject.h"
#include "game/PlayedLevel.h"
#include "match3/board/Belts.h"
#include "match3/board/BoardChanges.h"
#include "match3/board/BusyCounter.h"
#include "match3/board/ChipType.h"
#include "match3/board/Pieces.h"
#include "match3/moves/HintAnalyzer.h"
#include "match3/moves/Move.h"

namespace match3 {

class Chip;
class ICoreTaskLogic;
class LevelLogic;
class SessionAssistant;
class Slot;

// The rules by which a level begins and ends join it from their own files, in this order.
enum class TaskLogic { Share, Standard, Track };
using TaskLogicStep = core::OrderedStep<TaskLogic, SessionAssistant&>;

// The level that is played, from its start to its end. Nobody directs the board: everything on it
// goes on by itself and asks the gates here whether it may. What takes its time holds a busy
// counter, and as long as it does the gates are shut:
//
//     BusyHold busy = SessionAssistant::animate.Take("swap");
//     co_await Utils::WaitFor(&SessionAssistant::CanIWait, 0.1f);
//
// Each of these has its own .cpp: SessionStart, MatchResolution, FindMoves, ShuffleRoutine.
class SessionAssistant : public engine::Component {
    REFLECTED(engine::Component)

    static SessionAssistant& Main() { return *main; }
    static bool HasMain() { return main; }

    // Live events add theirs to the rules of a level that begins.
    static inline engine::Event<std::vector<ICoreTaskLogic*>&> OnSetTaskLogics;

    static inline BusyCounter animate{"animate"};
    static inline BusyCounter matching{"matching"};
    static inline BusyCounter gravity{"gravity"};        // pieces that travel
    static inline BusyCounter processing{"processing"};  // must end before the level does
    static inline BusyCounter collapsing{"collapsing"};  // pieces fly into a power-up
    static inline BusyCounter inputLock{"input"};        // the player must wait
    static std::string DescribeBusy();                   // who holds what

    // --- gates

    static bool IsPlaying() { return isPlaying; }
    static bool CanISeachSolutions() { return isPlaying && animate == 0; }
    static bool CanIMatch() { return CanISeachSolutions() && gravity == 0; }
    static bool CanIAnimate() { return isPlaying && gravity == 0 && matching == 0; }
    static bool CanIGravity() { return CanISeachSolutions() && matching == 0; }
    static bool CanIWait() { return CanIGravity() && gravity == 0; }
    static bool CanIWaitAndShow() { return CanIWait() && IsFieldShown(); }
    static bool CanIFinish() { return CanIWait() && processing == 0; }

    // Where nobody looks the board counts as shown.
    static bool IsFieldShown() { return fieldShown; }
    static void SetFieldShown(bool shown) { fieldShown = shown; }

    // --- the level

    // Which one it is; without a number, and in no list, while there is none.
    static const game::PlayedLevel& Level();
    static LevelLogic* Logic() { return logic; }
    static int MovesCount();
    static int MovesMade() { return movesMade; }  // a number for each move, whatever is left
    static void SetMovesCount(int moves);
    // Counts what happens on the board. Each time the hint goes away.
    static int EventCount();
    static void SetEventCount(int events);
    static void RaiseEventCount() { SetEventCount(EventCount() + 1); }
    static float TimeLeft();
    static void SetTimeLeft(float seconds);
    static void AddExtraMoves(int moves);

    // Something has gone. True when a goal takes it: then `flight` flies there, an effect that
    // looks like it. Without one it counts at once.
    static bool Collect(int id, const engine::Component& gone, std::string_view flight = "");
    static bool Collect(ChipType id, const engine::Component& gone, std::string_view flight = "") {
        return Collect(static_cast<int>(id), gone, flight);
    }

    static inline engine::Event<int, int> OnMovesCountWasChanged;  // before and after
    static inline engine::Event<> OnEventCountWasChanged;
    static inline engine::Event<float, float> OnTimeLeftWasChanged;
    static inline engine::Event<> OnSessionStart;
    static inline engine::Event<> OnEndSession;
    static inline engine::Event<> OnShuffle;
    static inline engine::Event<> OnSetBoughtBoosters;

    // On the board that has just been built.
    void StartSession(game::PlayedLevel played = {});
    void EndSession();
    void PauseSession();
    void ContinueSession();
    void RestartSession();  // the same level goes on with another part
    // For the level that begins.
    template <class Logic>
    Logic& AddTaskLogic() {
        Logic& made = Object().Add<Logic>();
        ownTaskLogic.emplace_back(&made);
        taskLogic.push_back(&made);
        return made;
    }
    // An event ends its levels in its own way: a component of that type takes the place of the one
    // from which it derives, for this session, and has its turn after all others.
    void ReplaceStandardTaskLogic(const engine::Type& type);
    // Nothing goes on any more; a new board follows.
    static void Reset();
    static void ForgetSession();  // as if none had been played yet

    // Stamps that grow: who has a greater one moved later.
    static int GetMovementID() { return ++lastMovementId; }

    // --- what may be done with a cell

    // Who avoids belts finds the cells on them locked.
    static bool IsSlotLocked(const Slot& slot, Belts belts = Belts::Allowed);
    static bool IsChipFree(const Slot& slot, Pieces pieces, Belts belts = Belts::Allowed);
    static bool CanSetChip(const Slot& slot, Belts belts = Belts::Allowed);
    static bool CanReplaceChip(const Slot& slot, Pieces pieces, Belts belts = Belts::Allowed);

    // --- matches

    static std::vector<Solution> FindSolutions();
    static void MatchSolution(const Solution& solution);
    static bool Collapsed(const std::vector<Chip*>& chips);  // one at least may fly into a power-up

    // Every swap from which something comes, for who plays by itself: those to the right first,
    // then those upwards.
    static std::vector<Move> FindMoves();
    static bool CanMakeSwap(int fromX, int fromY, int toX, int toY);

    // --- hints and shuffles

    bool showHint = true;
    void ShowHintTrue();  // until something happens on the board
    const Hint& ShownHint() const { return _hint; }
    static int GetProbablyCombinationCount();
    engine::Routine Shuffle();  // of a board at rest

    void WhenCreated() override;
    void WhenDestroyed() override;

private:
    engine::Routine FindingSolutionsRoutine();
    engine::Routine ShuffleRoutine();
    void MixUnseen();
    engine::Routine EndWithoutMoves();
    void RunUnshuffleFinish();
    bool TryShuffle();
    void MovesChanged(int previous, int now);
    void OnEventChangedReact();
    void StopRoutines();

    void SetTaskLogics();
    void DropTaskLogics();
    void SetBoosters();
    void SpendBoosters();
    void GiveBack(core::BoosterType type);
    engine::Routine ReplaceChipsToPowerups();
    engine::Routine WaitForStep();
    void PlaceBoosters();

    static inline engine::Ref<SessionAssistant> main;
    static inline engine::Ref<LevelLogic> logic;
    static inline Watched<bool> isPlaying = false;
    static inline Watched<bool> fieldShown = true;
    static inline int lastMovementId = 0;
    static inline int movesMade = 0;

    game::PlayedLevel level;
    std::vector<ICoreTaskLogic*> taskLogic;
    std::vector<engine::Ref<engine::Component>> ownTaskLogic;  // those that no event has lent
    std::vector<core::BoosterType> boostersToPlace;  // chosen before the level; they wait for room
    std::vector<core::BoosterType> boostersToSpend;  // with the first move
    BusyHold paused;
    Hint _hint;
    bool _hintBreak = false;
};

}  // namespace match3
