#include "match3/pieces/DragonRocket.h"

#include <algorithm>

#include "engine/base/Format.h"
#include "match3/board/BoardArt.h"
#include "match3/board/Constants.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/events/Handlers.h"
#include "match3/levels/LevelLogic.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/levels/mechanics/BlacklistModule.h"
#include "match3/levels/mechanics/DragonRocketMiniLogic.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/ChipCreator.h"
#include "match3/pieces/KnownPiece.h"
#include "match3/pieces/SpriteResources.h"
#include "match3/powerups/MapExplosionInstruction.h"

namespace match3 {

FIELDS(DragonRocket, explosionRadius, _flySpeed, _durationTresholdMin, _durationTresholdMax)

static const KnownPiece dragon({.name = "DragonRocket",
                                .inCells = {ChipType::DragonRocket},
                                .drawn = {ChipType::DragonRocket},
                                .wanted = {ChipType::DragonRocket}});
static const PieceLetter dragonLetter(
    "D", "DragonRocket", "dragon that flies off and explodes",
    [](CellData& cell, int colour) {
        cell.id = static_cast<int>(ChipType::DragonRocket);
        cell.fruit = colour;
    },
    [](const Chip& chip) { return static_cast<const DragonRocket&>(chip).Colour(); });

void DragonRocket::Initialize(const CellData* cell) {
    id = cell && cell->fruit >= 0 ? cell->fruit : ChipCreator::GetRandomColour();
    BoardArt::Show(*this, SpriteListResource::Get("DragonRocketResource", id));
}

void DragonRocket::Activate() {
    if (!_onProccess && GetSlot()) {
        _onProccess = true;
        Fly().Start();
    }
}

// --- the flight

engine::Routine DragonRocket::Fly() {
    BusyHold processing = SessionAssistant::processing.Take("dragon");
    // While it flies pieces fall and match. What acts after the move waits until it has landed.
    BusyHold collapsing = SessionAssistant::collapsing.Take("dragon");
    BusyHold matching = SessionAssistant::matching.Take("dragon");
    SessionAssistant::RaiseEventCount();
    SetDestroing();
    const engine::Ref<Slot> start = GetSlot();
    auto* targets = SessionAssistant::Logic()->GetMatch3MiniLogic<DragonRocketMiniLogic>();
    if (engine::Ref<Slot> target = targets->GetTargetForRocket()) {
        co_await FlyTo(target, std::move(matching));
        co_await engine::Seconds(Explode(*start, *target));
        Show::Sound(Constants::DRAGON_SMASH);
    } else {
        ParentRemove();
        BoardArt::SetVisible(*this, false);
        co_await engine::Seconds(Explode(*start, *start));
    }
    Object().Destroy();
}

// Half-way its cell is free for others.
engine::Routine DragonRocket::FlyTo(engine::Ref<Slot> target, BusyHold matching) {
    AimedAt aimed(*target);
    std::vector<HeldLocks> locks;
    locks.emplace_back(*target, LockSwap);
    for (Cell way : Constants::GetExplosionMap(explosionRadius)) {
        if (Slot* slot = FieldAssistant::Main().GetSlot(target->GetCell() + way)) {
            locks.emplace_back(*slot, LockSwap);
        }
    }
    EventManager::Notify(&IJellyEventHandler::OnChipDestroy, GetSlot());
    EventManager::Notify(&IDragonEventHandler::OnDragonTarget, target);

    const float start = Show::Clip(*this, Constants::DRAGON_ROCKET_ACTIVATE_ANIM);
    co_await engine::Seconds(start);
    const engine::Vec3 from = Object().WorldPosition();
    const engine::Vec3 to = target->Object().WorldPosition();
    const float flight = SecondsTo(to);
    BoardArt::SetVisible(*this, false);
    Show::Sound(Constants::DRAGON_ROCKET_FLY_SOUND);
    Show::Fly(engine::Format("{0}{1}", Constants::DRAGON_ROCKET_FLY_EFFECT, id), from, to, flight);
    const float half = (start + flight) / 2;
    co_await engine::Seconds(half - start);
    ParentRemove();
    matching.Release();
    co_await engine::Seconds(half);
}

float DragonRocket::SecondsTo(engine::Vec3 place) const {
    return std::clamp(engine::Distance(Object().WorldPosition(), place) / _flySpeed,
                      _durationTresholdMin, _durationTresholdMax);
}

// Answers how long it takes.
float DragonRocket::Explode(Slot& from, Slot& at) const {
    const Constants::Map& map = Constants::GetExplosionMap(explosionRadius);
    EventManager::Notify(&IExplosionMapActivationEventHandler::OnExplosionMapActive, &from, &at,
                         map);
    MapExplosionInstruction explosion(map, Constants::GetImpulseMap(explosionRadius),
                                      explosionRadius, {Interact::Explosion::Fire});
    return explosion.Do(at);
}

// --- hits

bool DragonRocket::DoMatch(Interact::MatchInfo) {
    Set(LockMatch);
    Activate();
    return true;
}

bool DragonRocket::DoExplode(Interact::ExplosionInfo explosion) {
    if (oncePerMove.Lets(explosion)) {
        Activate();
    }
    return true;
}

// Those who count what goes count a dragon, not a fruit.
void DragonRocket::WhenDestroyed() {
    id = static_cast<int>(ChipType::DragonRocket);
    Chip::WhenDestroyed();
}

}  // namespace match3
