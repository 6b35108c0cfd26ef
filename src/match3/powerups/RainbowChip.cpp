/*
 * Runs a rainbow that takes a colour or, with a bomb, turns pieces into bombs like it. Collect
 * chooses the routine; both take the rainbow out of its cell, gather and lock targets, strike them
 * one by one, and let Gather drop the locks before the matches or explosions. Leave then settles
 * the rainbow's own cell and destroys it. The routines share slotList, matchChips and cell, so one
 * rainbow can run only one of them, which the destroying mark in Collect ensures.
 */
#include "match3/powerups/RainbowChip.h"

#include <algorithm>
#include <cstdlib>

#include "engine/base/Maths.h"
#include "match3/board/Constants.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/covers/BlockAbility.h"
#include "match3/covers/IceAbility.h"
#include "match3/covers/IceChestnutAbility.h"
#include "match3/covers/LockAbility.h"
#include "match3/covers/SteelPlate.h"
#include "match3/events/Handlers.h"
#include "match3/levels/LevelLogic.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/KnownPiece.h"
#include "match3/pieces/WaterNomadChip.h"
#include "match3/powerups/Blast.h"
#include "match3/powerups/Bomb.h"

namespace match3 {

FIELDS(RainbowChip, LightningBornDelay)

static const PieceLetter rainbow("Ra", "Rainbow", "rainbow",
                                 [](CellData& cell) { cell.bombPower = 5; });

static const KnownPiece comesOut({.name = "Rainbow", .wanted = {ChipType::Rainbow}});

void RainbowChip::WhenCreated() {
    Chip::WhenCreated();
    if (SessionAssistant::IsFieldShown()) {
        Show::Sound(Constants::BOMB_CREATE_SOUND);
    }
}

void RainbowChip::Collect(int targetId, Chip* other) {
    if (IsDestroing() || !GetSlot()) {
        return;
    }
    // Set before the routine starts, so a second call turns back above. Anything but a bomb, also
    // null, leads to the colour.
    SetDestroing();
    if (Bomb* bomb = dynamic_cast<Bomb*>(other)) {
        CollectBombRoutine(bomb).Start();
    } else {
        CollectRoutine(targetId).Start();
    }
}

// --- taking a colour

engine::Routine RainbowChip::CollectRoutine(int targetId) {
    BusyHold busy = SessionAssistant::matching.Take("rainbow");
    // Kept because ParentRemove takes the rainbow out of the cell, which is still needed for
    // sorting, events and Leave.
    cell = GetSlot();
    ParentRemove();
    // Targets are chosen and locked before the first wait; pieces that come later are not struck.
    for (Chip* chip : FieldAssistant::Main().allChips) {
        if (chip->id == targetId && CanStrike(*chip)) {
            AimAt(*chip);
        }
    }
    for (auto* whale : FieldAssistant::Main().GetCachedItems<WaterNomadChip>()) {
        // These are known by GetColor, not id, and count only while their stage is above 0.
        if (whale->GetColor() == targetId && whale->GetStage() > 0 && CanStrike(*whale)) {
            AimAt(*whale);
        }
    }
    co_await Appear();
    SortTargets();
    for (engine::Ref<Slot>& target : slotList) {
        Strike(*target);
        co_await engine::Seconds(LightningBornDelay);
    }
    co_await Gather();
    // Gather has dropped the match locks by now; before it they would still hold.
    for (engine::Ref<Slot>& target : slotList) {
        target->ProcessMatch({.notify = true});
        BreakSteel(*target);
        Blast::TellActivation(cell, target);
    }
    Leave();
}

// --- making bombs

// The colour of which there is most; one that a goal needs only when there is no other.
static int ColourForBombs() {
    std::vector<int> wanted;
    LevelLogic* logic = SessionAssistant::Logic();
    // Without level logic the list stays empty and no colour is held back.
    for (int colour = 0; logic && colour < FruitCount; ++colour) {
        if (logic->CollectionItem(colour)) {
            wanted.push_back(colour);
        }
    }
    return FieldAssistant::Main().GetMaxCountId(&wanted);
}

// An ice or lock cover rules a piece out, and so does a match or collapse already under way.
static bool CanBecomeBomb(const Chip& chip) {
    return chip.chipType == "Berry" && !chip.GetAbility<IceAbility>() &&
           !chip.GetAbilityWithDerived<LockAbility>() &&
           !chip.Has(Lock::Matching | CollapseToPowerup);
}

engine::Routine RainbowChip::CollectBombRoutine(engine::Ref<Bomb> bomb) {
    constexpr float SecondsPerBomb = 0.05f;
    BusyHold busy = SessionAssistant::matching.Take("rainbow");
    // Read now, as the bomb is replaced below and its cell is still wanted after the waits.
    const int radius = bomb->Radius;
    const engine::Ref<Slot> bombSlot = bomb->GetSlot();
    const int bombsAmount =
        engine::Random::Rules().Range(Constants::MIN_BOMB_PLUS_RAINOW_AMOUNT[radius],
                                      Constants::MAX_BOMB_PLUS_RAINOW_AMOUNT[radius] + 1);
    cell = GetSlot();
    ParentRemove();
    matchChips.emplace_back(*bomb, LockMatch);
    const int colour = ColourForBombs();
    for (Chip* chip : FieldAssistant::Main().allChips) {
        if (chip->id == colour && CanStrike(*chip) && CanBecomeBomb(*chip)) {
            AimAt(*chip);
        }
    }
    co_await Appear();
    slotList = GetRandomListFromAnother(std::move(slotList), bombsAmount);
    // Added after the cut, so the swapped bomb's cell is always among them: an amount of 4 gives
    // up to five cells.
    slotList.push_back(bombSlot);
    SortTargets();
    for (engine::Ref<Slot>& target : slotList) {
        if (target->GetChip()) {
            // Replaced first, so the strike's clip plays on the new bomb.
            ReplaceByBomb(*target, radius, bomb);
            Strike(*target);
            Blast::TellActivation(cell, target);
            co_await engine::Seconds(LightningBornDelay);
        }
    }
    co_await Gather();
    for (engine::Ref<Slot>& target : slotList) {
        if (Chip* next = target->GetChip()) {
            next->OnExplode({});
        }
        co_await engine::Seconds(SecondsPerBomb);
    }
    Leave();
}

// The new one gives energy only in place of the one that was swapped. It can't match before it is
// fired: bombs that come to lie in a row would go off too early.
void RainbowChip::ReplaceByBomb(Slot& target, int radius, const Bomb* swapped) {
    Bomb* bomb = FieldAssistant::Main().GetNewBombByRadius(target.Object().Position(), radius);
    if (!bomb) {
        return;
    }
    Chip* before = target.GetChip();
    bomb->IsExplosionOnce = true;
    bomb->isIgnoreEnergy = before != swapped;
    matchChips.emplace_back(*bomb, LockMatch);
    // The swapped bomb is not matched, only hidden; a plain piece gets its match first.
    if (before != swapped) {
        before->OnMatch({});
    }
    if (!before->IsDestroing()) {
        before->HideChip();  // the swapped one, or one whose cover has taken the match for it
    }
    target.SetChip(bomb);
}

std::vector<engine::Ref<Slot>> RainbowChip::GetRandomListFromAnother(
    std::vector<engine::Ref<Slot>> list, int size) {
    // No more than asked for: all are taken in their order. Otherwise, 12 cells and a size of 5
    // mean a shuffle and the first five.
    if (size >= static_cast<int>(list.size())) {
        return list;
    }
    engine::Random::Rules().Shuffle(list);
    list.resize(size);
    return list;
}

// --- what both have in common

// Covers that keep a match away keep lightning away too.
bool RainbowChip::CanStrike(const Chip& chip) {
    const Slot* slot = chip.GetSlot();
    return slot && !slot->Has(WaitChip) && !slot->Get(Layer::Block) && !slot->honey &&
           !slot->GetAbility<BlockAbility>() && !chip.GetAbility<IceChestnutAbility>();
}

void RainbowChip::AimAt(Chip& chip) {
    // The cell is remembered, not the piece, so it stays a target when a bomb takes the piece's
    // place.
    slotList.emplace_back(chip.GetSlot());
    matchChips.emplace_back(chip, LockMatch);
}

engine::Routine RainbowChip::Appear() {
    constexpr float SecondsToAppear = 0.4f;
    Show::Clip(*this, "Appear");
    co_await engine::Seconds(SecondsToAppear);
}

// From straight below upwards, on both sides at once.
void RainbowChip::SortTargets() {
    // The angle is measured from straight up, largest first. Seen from (4, 4), (4, 1) gives pi,
    // (6, 4) half of it and (4, 7) gives 0. The absolute value makes left and right equal, and the
    // stable sort keeps the order of equals.
    std::ranges::stable_sort(slotList, std::greater(), [this](const engine::Ref<Slot>& target) {
        auto across = static_cast<float>(std::abs(target->x - cell->x));
        return engine::Atan2(across, static_cast<float>(target->y - cell->y));
    });
}

void RainbowChip::Strike(Slot& target) {
    if (Chip* chip = target.GetChip()) {
        Show::Clip(*chip, Constants::RAINBOW_CHIPS_DEFEAT_ANIM);
    }
    Show::Sound(Constants::RAINBOW_TILE_CHARGE_SOUND);
    Show::Lightning(*this, target);
    Show::Effect(Constants::RAINBOW_CHIPS_DEFEAT_EFFECT, target.Object().WorldPosition());
}

// All are struck. What has been struck is about to go.
engine::Routine RainbowChip::Gather() {
    constexpr float SecondsOfSilence = 0.3f, SecondsOfBoom = 0.4f;
    std::vector<Slot*> struck(slotList.begin(), slotList.end());
    EventManager::Notify(&IRainbowHandler::OnRainbowActivation, cell, struck);
    if (LevelLogic* logic = SessionAssistant::Logic()) {
        logic->CollectEnergy(1, *this);
    }
    SessionAssistant::Collect(id, *this);
    co_await engine::Seconds(SecondsOfSilence);
    Show::Effect(Constants::RAINBOW_CRUSH_EFFECT, Object().WorldPosition());
    co_await engine::Seconds(SecondsOfBoom);
    Show::Sound(Constants::RAINBOW_CRUSH_SOUND);
    // Last, 0.7 seconds after the event: from here these locks no longer keep the struck pieces
    // from a match.
    matchChips.clear();
}

void RainbowChip::BreakSteel(Slot& slot) {
    if (SteelPlate* steel = slot.Get<SteelPlate>()) {
        steel->OnExplode();
    }
}

void RainbowChip::Leave() {
    for (engine::Ref<Slot>& target : slotList) {
        // What outlived its hit, such as a covered piece, goes back from the defeat clip to rest.
        Chip* survivor = target->GetChip();
        if (survivor && !survivor->IsDestroing()) {
            Show::Clip(*survivor, "Idle");
        }
    }
    // The rainbow left this cell at the start, so its steel, neighbours and jelly are dealt with
    // here by hand.
    BreakSteel(*cell);
    cell->ProcessMatchNear(id);
    EventManager::Notify<IRainbowHandler>([&](auto& handler) { handler.OnRainbow(false, cell); });
    EventManager::Notify(&IJellyEventHandler::OnChipDestroy, cell);
    Object().Destroy();
}

// --- hits and touches

bool RainbowChip::DoMatch(Interact::MatchInfo) {
    // A match doesn't set it off; it marks the piece and tells the jelly once, however often it is
    // matched while the mark stands.
    if (!Has(Matching) && !IsDestroing()) {
        Set(Matching);
        EventManager::Notify(&IJellyEventHandler::OnChipDestroy, GetSlot());
    }
    return true;
}

bool RainbowChip::DoSwap(IHandlerVisitor& visitor, Side side) {
    // While something is animated the swap is answered with true and Chip never sees it.
    return SessionAssistant::animate > 0 || Chip::DoSwap(visitor, side);
}

// --- looks

void RainbowChip::ActiveTrail(bool active) {
    if (engine::SceneObject* trail = Object().Child("art/trail")) {
        trail->SetActive(active);
    }
}

void RainbowChip::ActiveSkeleton(bool active) {
    active ? Show::Clip(*this, "Turn") : Show::Clip(*this, "Idle");
}

}  // namespace match3
