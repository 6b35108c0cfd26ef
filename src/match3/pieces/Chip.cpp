#include "match3/pieces/Chip.h"

#include <algorithm>
#include <cmath>

#include "engine/scene/Time.h"
#include "match3/board/ArtRootComponent.h"
#include "match3/board/Constants.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/board/SlotForChip.h"
#include "match3/levels/chipsets/ChipSet.h"
#include "match3/moves/SessionAssistant.h"

namespace match3 {

using engine::Vec2;

NAMES(Chip::PowerupType, None, Bomb, Rainbow, SwapRocket)
NAMES(Chip::BonusType, None, Bonus, Trash, Coin)
FIELDS(Chip, id, chipType, powerup, powerId, bonus, friable, neverIced, shieldsSteel, sparesJelly)

// Units of the world, and seconds.
constexpr float FirstVelocity = 2;
constexpr float Acceleration = 25;
constexpr float VelocityLimit = 18;
constexpr float ScaleRecovery = 15;

void Chip::WhenCreated() {
    AbilityRoot::WhenCreated();
    GetBoard().Enter(*this);
    ChipSet::OnCreate(*this);
}

// From now on its cell is empty.
void Chip::BeforeDestroyed() {
    if (parentSlot && HasBoard()) {
        GetBoard().freeCells.Note(*GetSlot());
    }
}

void Chip::WhenDestroyed() {
    ParentRemove();
    if (HasBoard()) {
        GetBoard().Leave(*this);
    }
    ChipSet::OnDestroy(*this);
}

// --- its cell

Slot* Chip::GetSlot() const {
    return parentSlot ? &parentSlot->GetSlot() : nullptr;
}

AbilityRoot* Chip::GetRoot() const {
    return GetSlot();
}

// Null when it is nowhere on the board, and neither is its carrier.
const IAbility* Chip::WhereItIs() const {
    if (parentSlot) {
        return GetSlot();
    }
    const IAbility* holder = carrier ? carrier->Object().Get<IAbility>() : nullptr;
    return holder == this ? nullptr : holder;
}

int Chip::X() const {
    const IAbility* there = WhereItIs();
    return there ? there->X() : Nowhere;
}

int Chip::Y() const {
    const IAbility* there = WhereItIs();
    return there ? there->Y() : Nowhere;
}

void Chip::SetCarrier(engine::Component* newCarrier) {
    ParentRemove();
    carrier = newCarrier;
    BoardChanges::Note();
}

void Chip::ParentRemove() {
    if (parentSlot) {
        parentSlot->Release(*this);
    }
}

void Chip::HideChip() {
    destroing = true;
    ParentRemove();
    Object().Destroy();
}

void Chip::SettleAtOnce() {
    Object().SetPosition(home);
    velocity = 0;
    movementID = SessionAssistant::GetMovementID();
}

bool Chip::IsMatchebleIn(const Slot* slot) const {
    if (destroing || Has(LockMatch | SwappingState | CollapseToPowerup) ||
        (slot && slot->Has(LockMatch))) {
        return false;
    }
    return SessionAssistant::gravity == 0 || (!IsMoving() && velocity == 0);
}

int Chip::GetPotencial(int powerId) {
    constexpr int worth[]{1, 7, 12, 30};
    return powerId >= 0 && powerId < 4 ? worth[powerId] : 0;
}

// --- moving

void Chip::Stir() {
    if (awakeNumber != NotOnBoard && HasBoard()) {
        GetBoard().awakePieces.Wake(awakeNumber);
    }
}

bool Chip::EachBoardStep() {
    if (Has(CollapseToPowerup) || impulseAnimation.IsPlaying()) {
        return false;
    }
    float scale = Object().Scale().x;
    bool recovers = scale != defScale;
    if (recovers) {
        float next = engine::Mix(scale, defScale, ScaleRecovery * engine::Time::Delta());
        next = std::abs(next - defScale) < 0.001f ? defScale : next;
        Object().SetScale({next, next, 1});
    }
    if (Has(SwappingAnim) || !parentSlot) {
        return recovers;
    }
    if (impuls != Vec2()) {
        Spring();
    } else if (!destroing && !IsAtHome()) {
        Fall(home.Flat());
    } else if (!destroing && IsMoving()) {
        Land();
    }
    return recovers;
}

void Chip::Fall(Vec2 goal) {
    if (!IsMoving()) {
        move = SessionAssistant::gravity.Take("falling piece");
        velocity = FirstVelocity;
    }
    velocity = std::min(velocity + Acceleration * engine::Time::Delta(), VelocityLimit);
    float step = velocity * engine::Time::Delta();
    Vec2 place = Object().Position().Flat();
    Vec2 way = goal - place;
    if (std::abs(way.x) < step) {
        place.x = goal.x;
        way.x = 0;
    }
    if (std::abs(way.y) < step) {
        place.y = goal.y;
        way.y = 0;
    }
    constexpr float SlantedPart = 0.70710678f;
    float part = way.x != 0 && way.y != 0 ? SlantedPart : 1;
    auto advance = [&](float distance) {
        return distance == 0 ? 0 : std::copysign(step * part, distance);
    };
    Object().SetPosition(place + Vec2(advance(way.x), advance(way.y)));
    if (IsAtHome()) {
        BoardChanges::Note();  // it may fall on without landing
    }
}

void Chip::Land() {
    velocity = 0;
    move.Release();
    BoardChanges::Note();  // it may match now
    movementID = SessionAssistant::GetMovementID();
    if (SessionAssistant::IsFieldShown()) {
        Show::Sound(Constants::CHIP_HIT_SOUND);
    }
    Show::Clip(*this, "BumpDown");
    OnParentDestination(this);
}

void Chip::AddImpulse(Vec2 impulse, float delay) {
    if (delay > 0) {
        Push(impulse, delay).Start();
    } else {
        impuls += impulse;
        Stir();
        BoardChanges::Note();
    }
}

engine::Routine Chip::Push(Vec2 impulse, float delay) {
    co_await engine::Seconds(delay);
    AddImpulse(impulse);
}

// Swings around its cell until the push has died away.
void Chip::Spring() {
    if (!IsMoving()) {
        move = SessionAssistant::gravity.Take("pushed piece");
    }
    float dt = engine::Time::Delta();
    Vec2 middle = home.Flat();
    Vec2 place = Object().Position().Flat();
    place += impuls * dt;
    place += (middle - place) * dt;
    impuls -= impuls * dt;
    impuls -= place - middle;
    impuls *= 1 - 6 * dt;
    if ((place - middle).Length() < 2 * dt && impuls.Length() < 2) {
        impuls = {};
        place = middle;
        move.Release();
        BoardChanges::Note();
    }
    Object().SetPosition(place);
}

float Chip::PlayImpulse(Vec2 direction, float force, float seconds) {
    impulseAnimation.Kill();
    impulseAnimation = engine::Tween::Move(*this, Object().Position() + direction * force, seconds)
                           .SetEase(engine::Ease::OutQuad)
                           .OnComplete(this, [this] {
                               Stir();
                               BoardChanges::Note();
                           });
    return seconds;
}

// --- hits and touches

bool Chip::DoMatch(Interact::MatchInfo) {
    bool stays = Has(LockDestroy);
    if (!stays) {
        DestroyChip(Notify::Yes);
    }
    return !stays;
}

bool Chip::DoExplode(Interact::ExplosionInfo explosion) {
    if (oncePerMove.Lets(explosion)) {
        DestroyChip(Notify::Yes);
    }
    return true;
}

bool Chip::DoMatchNear(int) {
    DestroyChip(Notify::Yes);
    return true;
}

bool Chip::DoClick(IHandlerVisitor& visitor) {
    if (!IsMoving() && IsAtHome()) {
        visitor.OnClick(*this);
    }
    return true;
}

bool Chip::DoSwap(IHandlerVisitor& visitor, Side side) {
    if (!IsMoving() && IsAtHome()) {
        visitor.OnSwap(*this, side);
    }
    return true;
}

// --- looks

void Chip::DoFocused() {
    focused = true;
    Show::Clip(*this, "Idle", Show::When::Next);
}

void Chip::DoUnfocused() {
    focused = false;
    Show::StopClips(*this);
}

void Chip::Flashing() {
    Show::Clip(*this, Constants::FLASHING_ANIM);
}

void Chip::StopFlashing() {
    Show::Clip(*this, "Idle", Show::When::Next);
}

int Chip::GetInstanceLayer() const {
    return artRootComponent ? artRootComponent->GetOrderLayer() : layer;
}

void Chip::SetInstanceLayer(int order) {
    layer = order;
    if (artRootComponent) {
        artRootComponent->SetOrderLayer(order);
    }
}

}  // namespace match3
