#include "match3/covers/Portal.h"

#include "match3/board/BoardArt.h"
#include "match3/board/Constants.h"
#include "match3/board/ContentAssistant.h"
#include "match3/board/CreationStep.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/covers/FullLockAbility.h"
#include "match3/covers/LayOn.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/Chip.h"

namespace match3 {

FIELDS(Portal)

static int EndOf(const Slot& slot, int direction) {
    const Portal* portal = slot.Get<Portal>();
    return portal ? portal->id * direction : 0;
}
static const LayerSign inputSign(
    '>', "in through the burrow of that number",
    [](CellData& cell, int pair) { cell.rabbitHole = -pair; },
    [](const CellData& cell) { return -cell.rabbitHole; },
    [](const Slot& slot) { return EndOf(slot, -1); });
static const LayerSign outputSign('<', "out of the burrow of that number", &CellData::rabbitHole,
                                  [](const Slot& slot) { return EndOf(slot, 1); });

static void PlacePortal(Slot& slot, const CellData& cell) {
    Portal* portal = cell.rabbitHole != 0 ? LayOn<Portal>(slot, Constants::PORTAL) : nullptr;
    if (portal) {
        portal->id = cell.rabbitHole;
        portal->isInput = cell.rabbitHole < 0;
        BoardArt::Show(*portal, portal->isInput ? "match3:portal-in" : "match3:portal-out");
    }
}
static const CreationStep generatePortals(Creation::GeneratePortals, PlacePortal);

void Portal::Initialize() {
    for (Portal* other : slot->GetBoard().GetCachedItems<Portal>()) {
        if (other->id == -id && other->slot && other->slot->part == slot->part) {
            Connected = other;
            other->Connected = this;
            break;
        }
    }
    BoardChanges::Note();
    if (isInput) {
        MainRoutine().Start();
    }
}

// Its board was switched off while another part of the level was played.
void Portal::WhenEnabled() {
    if (isInput) {
        MainRoutine().Start();
    }
}

engine::Routine Portal::MainRoutine() {
    LastLook closed;
    while (true) {
        co_await engine::NextStep();
        if (!SessionAssistant::CanIGravity() || closed.IsStillTrue()) {
            continue;
        }
        if (CanTeleport()) {
            TeleportChip();
        } else {
            closed.Remember();
        }
    }
}

static bool SlotGravityUnlocked(const Slot& slot) {
    return slot.gravity && !slot.Has(Locked | LockGravity);
}

bool Portal::CanTeleport() const {
    const Chip* chip = GetChip();
    const Slot* target = GetConnectedSlot();
    return chip && !chip->IsDestroing() && !chip->IsMoving() && chip->IsAtHome() &&
           !chip->Has(LockGravity | CollapseToPowerup) && SlotGravityUnlocked(*slot) && target &&
           !target->GetChip() && SlotGravityUnlocked(*target);
}

// All within one step: nobody sees the piece between the two cells, and it isn't touched there.
void Portal::TeleportChip() {
    engine::Ref<Chip> chip = GetChip();
    Slot& target = *GetConnectedSlot();
    auto* cover = ContentAssistant::GetItem<FullLockAbility>(Constants::FULL_LOCK_ABILITY);
    if (cover) {
        chip->AddAbility(*cover);
    }
    PlayTeleportEffect();
    Connected->PlayTeleportEffect();
    chip->Object().SetPosition(target.Object().Position());
    target.SetChip(chip);
    Show::Clip(*chip, Constants::CHIP_BORN_ANIM);
    if (cover) {
        cover->Vanish();
    }
}

void Portal::PlayTeleportEffect() const {
    Show::Clip(*this, "Portal_anim");
    Show::Effect(Constants::PORTAL_SHINE_EFFECT, Object().WorldPosition(), isInput ? 180.f : 0);
}

}  // namespace match3
