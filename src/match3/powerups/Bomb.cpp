/*
 * Runs a bomb from its creation to its removal. Attack is the one way into Explode and lets it
 * start once; Explode shows the blast, lets _explosion do the hitting, waits for it and only then
 * tells the listeners and removes the piece. Radius, set in WhenCreated, picks the effects and
 * sounds. Clicks don't set it off here but go to the visitor.
 */
#include "match3/powerups/Bomb.h"

#include <algorithm>

#include "engine/base/BeginAnew.h"
#include "match3/board/IInputHandler.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/events/Handlers.h"
#include "match3/levels/LevelLogic.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/KnownPiece.h"
#include "match3/powerups/MapExplosion.h"

namespace match3 {

FIELDS(Bomb, Energy)

static const PieceLetter bombs[]{
    {"B", "Bomb_R0", "the smallest bomb", [](CellData& cell) { cell.bombPower = 1; }},
    {"BB", "Bomb_R1", "bomb", [](CellData& cell) { cell.bombPower = 2; }},
    {"BBB", "Bomb_R2", "large bomb", [](CellData& cell) { cell.bombPower = 3; }},
    {"BBBB", "Bomb_R3", "the largest bomb", [](CellData& cell) { cell.bombPower = 4; }},
};

static const KnownPiece comeOut[]{
    KnownPiece({.name = "Bomb_R0", .wanted = {ChipType::Bomb_R0}}),
    KnownPiece({.name = "Bomb_R1", .wanted = {ChipType::Bomb_R1}}),
    KnownPiece({.name = "Bomb_R2", .wanted = {ChipType::Bomb_R2}}),
    KnownPiece({.name = "Bomb_R3", .wanted = {ChipType::Bomb_R3}}),
};
// The lock is static and shared by all bombs, so it has to be cleared when things begin anew, or a
// lock left set would block every later click.
static const engine::BeginAnew doubleTap([] { Bomb::LockDoubleTapForBomb = false; });

void Bomb::WhenCreated() {
    Chip::WhenCreated();
    // powerId has to be set before this runs. The clamp matters because Radius is the index into
    // the effect and sound tables in Explode.
    Radius = std::clamp(powerId, 0, Constants::BOMB_MAX_RADIUS);
    _explosion = std::make_shared<MapExplosion>();
}

void Bomb::WhenStarted() {
    // Bombs that are made before the field is shown stay silent.
    if (!withoutSound && SessionAssistant::IsFieldShown()) {
        Show::Sound(Constants::BOMB_CREATE_SOUND);
    }
}

// --- going off

void Bomb::Attack(Notify notify) {
    // Several hits can reach a bomb while its routine still runs; without this mark each would
    // start another explosion.
    if (!_explodeProcessing) {
        _explodeProcessing = true;
        SetDestroing();
        Explode(notify).Start();
    }
}

engine::Routine Bomb::Explode(Notify notify) {
    SessionAssistant::RaiseEventCount();
    // Both holds live as long as the routine, so matching and animation count as busy until the
    // bomb is removed.
    BusyHold matching = SessionAssistant::matching.Take("bomb");
    BusyHold animate = SessionAssistant::animate.Take("bomb");
    Set(Matching);
    Show::Clip(*this, "Destroy");
    Show::Effect(Constants::BombCrushEffects[Radius], Object().WorldPosition());
    Show::Effect(Constants::BombBlotEffects[Radius], Object().WorldPosition());
    Show::Sound(Constants::BombCrushSounds[Radius]);
    engine::Ref<Slot> slot = GetSlot();  // another piece may take its place meanwhile
    EventManager::Notify(&IExplosionMapActivationEventHandler::OnExplosionMapActive, slot, slot,
                         GetExplosionMap());
    // Do starts the explosion and returns how many seconds it takes; the bomb must outlive that
    // time, as Do works with it.
    co_await engine::Seconds(_explosion->Do(*this));
    // The cell itself may have gone during the wait; then nobody is told, but the bomb is still
    // removed below.
    if (slot) {
        // Only this one message depends on notify; bomb handlers hear of the explosion either way.
        if (notify == Notify::Yes) {
            EventManager::Notify(&IJellyEventHandler::OnChipDestroy, slot);
        }
        EventManager::Notify<IBombDestroyHandler>(
            [&](auto& handler) { handler.OnBomb(Radius, *_explosion, slot); });
        // The steel plate in the bomb's own cell is hit last, after the listeners were told.
        if (Immovable* steel = slot->Get(Layer::SteelPlate)) {
            steel->ProcessExplodeIn(GetExplosionInfo());
        }
    }
    ParentRemove();
    Object().Destroy();
}

void Bomb::CountForGoals() const {
    SessionAssistant::Collect(id, *this, Constants::BOMB_COLLECT_EFFECT);
}

void Bomb::GiveEnergy() {
    if (LevelLogic* logic = SessionAssistant::Logic()) {
        // Without a level logic the energy is simply dropped.
        logic->CollectEnergy(Energy, *this);
    }
}

// --- hits and touches

bool Bomb::DoExplode(Interact::ExplosionInfo) {
    // The kind of explosion doesn't matter, and a bomb that is going off already still answers
    // true.
    Attack(Notify::Yes);
    return true;
}

bool Bomb::DoClick(IHandlerVisitor& visitor) {
    // The visitor hears of the click only if double taps aren't locked, the bomb isn't going off
    // and no input lock is held. Otherwise it is swallowed, with true as the answer all the same.
    if (!LockDoubleTapForBomb && !_explodeProcessing && SessionAssistant::inputLock == 0) {
        visitor.OnClick(*this);
    }
    return true;
}

// --- looks

void Bomb::DoFocused() {
    Chip::DoFocused();
    ShowFuse(true);
}

void Bomb::DoUnfocused() {
    Chip::DoUnfocused();
    ShowFuse(false);
}

void Bomb::ShowFuse(bool burning) {
    // A bomb without an art/fuse child just shows no fuse.
    if (engine::SceneObject* fuse = Object().Child("art/fuse")) {
        fuse->SetActive(burning);
    }
}

}  // namespace match3
