/*
 * Carries a session from its start to its end, and answers what may be done with a cell.
 * StartSession clears what the last session left, creates and initializes `logic`, registers the
 * task logics, and only then notifies them and starts the routines. Moves, events and time are
 * kept in `logic`; the setters here write them there and raise an event after it. EndSession shuts
 * the gates, removes the field, stops the routines and hands back boosters that never came.
 */
#include "match3/moves/SessionAssistant.h"

#include "engine/base/BeginAnew.h"
#include "engine/base/Format.h"
#include "engine/scene/Routines.h"
#include "engine/script/Script.h"
#include "game/LevelLines.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/events/Handlers.h"
#include "match3/goals/CollectLevelLogic.h"
#include "match3/levels/LevelPanel.h"
#include "match3/levels/chipsets/Analyzer.h"
#include "match3/levels/statistics/Match3AnalyiticsController.h"
#include "match3/pieces/Chip.h"

namespace match3 {

FIELDS(SessionAssistant, showHint)

static const engine::ScriptValue movesLeft("moves", [] {
    return engine::Format("{0}", SessionAssistant::MovesCount());
});

void SessionAssistant::WhenCreated() {
    main = this;
    OnEventCountWasChanged.Add(this, &SessionAssistant::OnEventChangedReact);
}

void SessionAssistant::WhenDestroyed() {
    DropTaskLogics();
}

std::string SessionAssistant::DescribeBusy() {
    std::string text = isPlaying ? "" : "not playing";
    for (const BusyCounter* counter :
         {&animate, &matching, &gravity, &processing, &collapsing, &inputLock}) {
        std::string holders = counter->Describe();
        text += text.empty() || holders.empty() ? holders : "; " + holders;
    }
    return text;
}

void SessionAssistant::ForgetSession() {
    for (BusyCounter* counter :
         {&animate, &matching, &gravity, &processing, &collapsing, &inputLock}) {
        counter->Reset();
    }
    isPlaying = false;
    fieldShown = true;
    lastMovementId = 0;
}
static const engine::BeginAnew session(&SessionAssistant::ForgetSession);

// --- the level's numbers

const game::PlayedLevel& SessionAssistant::Level() {
    static const game::PlayedLevel none;
    return main ? main->level : none;
}

// Without rules the getters answer 0. SetMovesCount, SetEventCount and SetTimeLeft use `logic`
// directly, so they need a session that has begun.
int SessionAssistant::MovesCount() {
    return logic ? logic->MovesCount() : 0;
}

void SessionAssistant::SetMovesCount(int moves) {
    int before = logic->MovesCount();
    if (moves != before) {
        // Adds 1 for a drop of any size and 0 for a rise: from 20 to 19 or to 15 is one move made,
        // from 20 to 25 none.
        movesMade += moves < before;
        logic->SetMovesCount(moves);
        // Raised after the rules were given the new number, so a listener that asks MovesCount
        // sees that one.
        OnMovesCountWasChanged(before, moves);
    }
}

int SessionAssistant::EventCount() {
    return logic ? logic->EventCount() : 0;
}

void SessionAssistant::SetEventCount(int events) {
    logic->SetEventCount(events);
    // Raised even when the number stays the same, unlike the events for moves and time.
    OnEventCountWasChanged();
}

float SessionAssistant::TimeLeft() {
    return logic ? logic->TimeLeft() : 0;
}

void SessionAssistant::SetTimeLeft(float seconds) {
    float before = logic->TimeLeft();
    if (seconds != before) {
        logic->SetTimeLeft(seconds);
        OnTimeLeftWasChanged(before, seconds);
    }
}

void SessionAssistant::AddExtraMoves(int moves) {
    if (logic) {
        logic->AddExtraMoves(moves);
    }
}

bool SessionAssistant::Collect(int id, const engine::Component& gone, std::string_view flight) {
    return logic && logic->Collect({.id = id,
                                    .item = &gone.Object(),
                                    .bornPos = gone.Object().WorldPosition(),
                                    .prefabName = std::string(flight),
                                    .simple = flight.empty()});
}

void SessionAssistant::MovesChanged(int previous, int now) {
    EventManager::Notify(&IMovesHandler::MovesChanged, previous, now);
}

// --- from start to end

void SessionAssistant::StartSession(game::PlayedLevel played) {
    level = std::move(played);
    StopRoutines();
    isPlaying = true;
    LevelPanel::ResetToInitialState();
    LevelPanel::SetLevelNum(level.Shown());
    if (logic) {
        logic->Remove();
    }
    logic = &Object().Add<CollectLevelLogic>();
    logic->Initialize(FieldAssistant::Main().fieldData, false);
    // From here the order matters: the rules must be initialized before MovesCount is read, and
    // the task logics registered before StartLevel is notified, or they would miss it.
    SetTaskLogics();
    EventManager::Notify(&ICoreTaskLogic::StartLevel);
    EventManager::Notify(&IMovesHandler::StartLevel, MovesCount());
    // Taken off first, so that a session which begins without an EndSession before it still has
    // one subscription and tells its handlers once for each change.
    OnMovesCountWasChanged.Remove(this, &SessionAssistant::MovesChanged);
    OnMovesCountWasChanged.Add(this, &SessionAssistant::MovesChanged);
    inputLock.Reset();
    MixUnseen();
    Show::Come(Show::Turn::Begins);
    Match3AnalyiticsController::Tell(&Match3AnalyiticsController::StartMatch3);
    logic->GetMatch3MiniLogic<Analyzer>()->StartLevel();
    SetBoosters();
    ShuffleRoutine().Start();
    FindingSolutionsRoutine().Start();
    OnSessionStart();
    EventManager::Notify(&ISessionStartHandler::StartSession);
}

void SessionAssistant::EndSession() {
    if (isPlaying) {
        isPlaying = false;
        // When PauseSession came before, the flag is already down and the hold from the pause
        // stays in `paused`.
        paused = inputLock.Take("end of the level");
    }
    OnMovesCountWasChanged.Remove(this, &SessionAssistant::MovesChanged);
    Show::Come(Show::Turn::Ends);
    FieldAssistant::RemoveField();
    StopRoutines();
    // The list is emptied before the loop, so a second EndSession gives nothing back twice.
    for (core::BoosterType type : std::exchange(boostersToPlace, {})) {
        GiveBack(type);  // the level ended before it came
        Show::Booster(type, Show::Waits::No);
    }
    EventManager::Notify(&ICoreTaskLogic::EndSession);
    OnEndSession();
    if (game::LevelLines* lines = game::LevelLines::Instance()) {
        lines->Match3LevelStarted(false);
        lines->Match3Entered(false);
    }
}

void SessionAssistant::PauseSession() {
    isPlaying = false;
    paused = inputLock.Take("pause");
}

// What is at work on the board still keeps the player waiting.
void SessionAssistant::ContinueSession() {
    isPlaying = true;
    paused.Release();
    logic->SoftRestart();
    Show::Come(Show::Turn::GoesOn);
}

void SessionAssistant::RestartSession() {
    // Only the rules are initialized anew; task logics, routines and subscriptions of the session
    // stay as they are.
    logic->Initialize(FieldAssistant::Main().fieldData, true);
}

void SessionAssistant::Reset() {
    if (!HasMain()) {
        return;
    }
    // The input lock is left out: StartSession resets it when the new level begins.
    for (BusyCounter* counter : {&animate, &matching, &gravity, &processing, &collapsing}) {
        counter->Reset();
    }
    lastMovementId = 0;
    main->DropTaskLogics();
    if (logic) {
        logic->ResetAll();
        logic->Remove();
    }
    isPlaying = true;
}

void SessionAssistant::StopRoutines() {
    engine::Routines::Current().StopAllOf(*this);
}

// --- what may be done with a cell

bool SessionAssistant::IsSlotLocked(const Slot& slot, Belts belts) {
    return slot.Has(Locked) || slot.HasBlock() || slot.water || slot.honey ||
           (belts == Belts::Avoided && FieldAssistant::Main().GetTransporters(slot) > 0);
}

static bool IsOneOf(Pieces pieces, const Chip& chip) {
    // With a value other than All only chips whose type is "Berry" pass.
    return pieces == Pieces::All || chip.chipType == "Berry";
}

bool SessionAssistant::IsChipFree(const Slot& slot, Pieces pieces, Belts belts) {
    const Chip* chip = slot.GetChip();
    return chip && !IsSlotLocked(slot, belts) && !chip->Has(Matching | LockSwap) &&
           IsOneOf(pieces, *chip);
}

bool SessionAssistant::CanSetChip(const Slot& slot, Belts belts) {
    return !slot.GetChip() && !IsSlotLocked(slot, belts) && !slot.Has(LockReplace);
}

bool SessionAssistant::CanReplaceChip(const Slot& slot, Pieces pieces, Belts belts) {
    const Chip* chip = slot.GetChip();
    // LockSwap is not asked for here, so a piece that IsChipFree refuses for it can still be
    // replaced. LockReplace counts on the cell as well as on the piece.
    return chip && !IsSlotLocked(slot, belts) && !slot.Has(LockReplace) &&
           !chip->Has(LockReplace | Matching) && IsOneOf(pieces, *chip);
}

}  // namespace match3
