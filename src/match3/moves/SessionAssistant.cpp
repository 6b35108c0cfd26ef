#include "match3/moves/SessionAssistant.h"

#include "core/game/GameController.h"
#include "engine/base/Format.h"
#include "engine/scene/Routines.h"
#include "engine/script/Script.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/events/Handlers.h"
#include "match3/hud/HUDController.h"
#include "match3/levels/LevelLoadController.h"
#include "match3/levels/LevelLogic.h"
#include "match3/pieces/Chip.h"

namespace match3 {

FIELDS(SessionAssistant, showHint)

static const engine::ScriptValue movesLeft("moves", [] {
    return engine::Format("{0}", SessionAssistant::MovesCount());
});

void SessionAssistant::WhenCreated() {
    main = this;
    OnEventCountWasChanged.Add(this, &SessionAssistant::OnEventChangedReact);
    // Awaits AudioAssistant: play the music "Menu".
}

void SessionAssistant::WhenDestroyed() {
    EventManager::RemoveHandlers(taskLogic);
    LevelLoadController::CurrentOverrideLevel = 0;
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

// --- the level's numbers

int SessionAssistant::MovesCount() {
    return logic ? logic->MovesCount() : 0;
}

void SessionAssistant::SetMovesCount(int moves) {
    int before = logic->MovesCount();
    if (moves != before) {
        logic->SetMovesCount(moves);
        OnMovesCountWasChanged(before, moves);
    }
}

int SessionAssistant::EventCount() {
    return logic ? logic->EventCount() : 0;
}

void SessionAssistant::SetEventCount(int events) {
    logic->SetEventCount(events);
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

void SessionAssistant::MovesChanged(int previous, int now) {
    HUDController::SetMovesCount(now);
    EventManager::Notify<IMovesHandler>(
        [&](auto& handler) { handler.MovesChanged(previous, now); });
}

// --- from start to end

void SessionAssistant::StartSession() {
    StopRoutines();
    // Awaits AudioAssistant: play the music "Field".
    isPlaying = true;
    HUDController::ResetToInitialState();
    if (logic) {
        logic->Remove();
    }
    // Awaits CollectLevelLogic: add one, so that goals count.
    logic = &Object().Add<LevelLogic>();
    logic->Initialize(*FieldAssistant::Main().fieldData, false);
    // Awaits StandardTaskLogic: make the task logics of the level and sort them.
    EventManager::Notify<ICoreTaskLogic>([](auto& handler) { handler.StartLevel(); });
    EventManager::Notify<IMovesHandler>([](auto& handler) { handler.StartLevel(MovesCount()); });
    OnMovesCountWasChanged.Remove(this, &SessionAssistant::MovesChanged);
    OnMovesCountWasChanged.Add(this, &SessionAssistant::MovesChanged);
    inputLock.Reset();
    // Awaits FUEController: start the level's tutorial; what it locks stays locked.
    // Awaits Match3AnalyiticsController: tell it that a level starts.
    // Awaits StandardTaskLogic: place the boosters that were chosen before the level.
    // Awaits ABTestVariant: SetABGroupText(testBuild, abLevel, groupId) of the HUD.
    int shownLevel = LevelLoadController::CurrentOverrideLevel;
    HUDController::SetLevelNum(shownLevel ? shownLevel : LevelLoadController::CurrentLevel);
    HUDController::SetMovesCount(MovesCount());
    if (HUDController* hud = HUDController::Instance()) {
        hud->UnblurSlots();
    }
    ShuffleRoutine().Start();
    FindingSolutionsRoutine().Start();
    OnSessionStart();
    EventManager::Notify<ISessionStartHandler>([](auto& handler) { handler.StartSession(); });
}

void SessionAssistant::EndSession() {
    if (isPlaying) {
        isPlaying = false;
        paused = inputLock.Take("end of the level");
    }
    OnMovesCountWasChanged.Remove(this, &SessionAssistant::MovesChanged);
    FieldAssistant::Main().RemoveField();
    StopRoutines();
    EventManager::Notify<ICoreTaskLogic>([](auto& handler) { handler.EndSession(); });
    OnEndSession();
    if (core::GameController* game = core::GameController::Instance()) {
        game->Match3LevelStarted(false);
        game->Match3Entered(false);
    }
}

void SessionAssistant::PauseSession() {
    isPlaying = false;
    paused = inputLock.Take("pause");
}

void SessionAssistant::ContinueSession() {
    isPlaying = true;
    logic->SoftRestart();
    // Awaits FieldCamera: slide the board into view.
    inputLock.Reset();
    HUDController::HideAllAlice();
    HUDController::HideInventory();
    HUDController::ShowHUD();
    if (HUDController* hud = HUDController::Instance()) {
        hud->UnblurSlots();
    }
}

void SessionAssistant::RestartSession() {
    logic->Initialize(*FieldAssistant::Main().fieldData, true);
    HUDController::SetMovesCount(MovesCount());
}

void SessionAssistant::Reset() {
    if (!HasMain()) {
        return;
    }
    for (BusyCounter* counter : {&animate, &matching, &gravity, &processing, &collapsing}) {
        counter->Reset();
    }
    lastMovementId = 0;
    EventManager::RemoveHandlers(main->taskLogic);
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
           (belts == Belts::Count && FieldAssistant::Main().GetTransporters(slot) > 0);
}

static bool IsOfKind(const Chip& chip, bool simple) {
    return !simple || chip.chipType == "Berry";
}

bool SessionAssistant::IsChipFree(const Slot& slot, bool simple, Belts belts) {
    const Chip* chip = slot.GetChip();
    return chip && !IsSlotLocked(slot, belts) && !chip->Has(Matching | LockSwap) &&
           IsOfKind(*chip, simple);
}

bool SessionAssistant::CanSetChip(const Slot& slot, Belts belts) {
    return !slot.GetChip() && !IsSlotLocked(slot, belts) && !slot.Has(LockReplace);
}

bool SessionAssistant::CanReplaceChip(const Slot& slot, bool simple, Belts belts) {
    const Chip* chip = slot.GetChip();
    return chip && !IsSlotLocked(slot, belts) && !slot.Has(LockReplace) &&
           !chip->Has(LockReplace | Matching) && IsOfKind(*chip, simple);
}

}  // namespace match3
