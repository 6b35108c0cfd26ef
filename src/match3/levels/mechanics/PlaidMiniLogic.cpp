/*
 * Spreads a cover layer from cell to cell as matches, bombs and rockets carry it, and keeps the
 * level's goal in step. The event handlers decide whether the layer is at the source of a match or
 * flight, and they end in SetPlaidOnSlot, which checks the target cell, lays the layer, redraws
 * the neighbours and reports one more collected. The class keeps no state of its own: what is
 * covered is read from the slots, and progress from the level's task. Initialize makes that task,
 * and IsComplete reads it.
 */
#include "match3/levels/mechanics/PlaidMiniLogic.h"

#include <algorithm>

#include "match3/board/Constants.h"
#include "match3/board/Driving.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/board/Utils.h"
#include "match3/covers/AdditionalItemAbility.h"
#include "match3/covers/HoneyAbility.h"
#include "match3/covers/IceAbility.h"
#include "match3/covers/LayOn.h"
#include "match3/covers/LockAbility.h"
#include "match3/covers/PlaidAbility.h"
#include "match3/covers/SoapBubbleAbility.h"
#include "match3/goals/CollectLevelLogic.h"
#include "match3/goals/PanelCollectingTask.h"
#include "match3/levels/files/LevelTasks.h"
#include "match3/levels/mechanics/KnownMechanic.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/BallonChip.h"
#include "match3/pieces/BerryChip.h"
#include "match3/pieces/MushroomChip.h"
#include "match3/powerups/Bomb.h"
#include "match3/powerups/RainbowChip.h"

namespace match3 {

FIELDS(PlaidMiniLogic)

static bool HasBlanket(const FieldData& level) {
    // One covered cell in any part is enough, so the mechanic is there before the part that needs
    // it is played.
    return std::ranges::any_of(level.Parts(), [](const FieldData* part) {
        return part->AnyCell([](const CellData& cell) { return cell.plaidAbility > 0; });
    });
}

static const KnownMechanic plaid(
    {.name = "Plaid", .type = PlaidMiniLogic::StaticType, .isWanted = HasBlanket, .place = 13});

constexpr int PlaidGoal = static_cast<int>(ChipType::PlaidAbility);
constexpr std::string_view Flight = "PlaidCollectEffect";

void PlaidMiniLogic::WhenCreated() {
    LevelMiniLogic::WhenCreated();
    EventManager::AddHandler(this);
}

void PlaidMiniLogic::Initialize(const FieldData& data) {
    SetTask(data);
    LevelMiniLogic::Initialize(data);
}

// --- its goal

void PlaidMiniLogic::SetTask(const FieldData& data) {
    CollectLevelLogic* level = CollectLevelLogic::Played();
    // A task that exists is left alone, so initializing again does not start its count anew.
    if (level && !level->GetTask(PlaidGoal) && LevelTasks::HasPlaid(data)) {
        level->Make<PanelCollectingTask>(
            PlaidGoal, LevelTasks::CountPlaidCells(data),
            CollectLevelLogic::GetPriority(data.goalPriority.goals.values, PlaidGoal));
    }
}

bool PlaidMiniLogic::IsComplete() const {
    const CollectLevelLogic* level = CollectLevelLogic::Played();
    const CollectingTask* task = level ? level->GetTask(PlaidGoal) : nullptr;
    // A level without this goal has nothing to wait for here.
    return !task || task->CompleteProcces();
}

// --- which cells it covers

namespace {

// The casts also accept classes derived from these. Any other piece keeps its cell from being
// covered.
bool IsPlainEnough(const Chip& chip) {
    return dynamic_cast<const BerryChip*>(&chip) || dynamic_cast<const Bomb*>(&chip) ||
           dynamic_cast<const RainbowChip*>(&chip) || dynamic_cast<const BallonChip*>(&chip) ||
           dynamic_cast<const MushroomChip*>(&chip) ||
           chip.id == static_cast<int>(ChipType::DragonRocket);
}

// A last layer breaks with the match that brings the blanket.
enum class LastLayers { LetThrough, Hold };

// A bubble leaves the piece open whatever else lies on it. Otherwise one cover at most may be
// left: a rope of power 1 is let through, but a rope of power 2, or one of power 1 together with
// ice, is not. With Hold even a single last layer closes the piece.
bool IsOpen(const Chip& chip, LastLayers lastLayers) {
    if (chip.EmptyAbilityList() || chip.GetAbility<SoapBubbleAbility>()) {
        return true;
    }
    const auto* rope = chip.GetAbilityWithDerived<LockAbility>();
    const auto* ice = chip.GetAbility<IceAbility>();
    return lastLayers == LastLayers::LetThrough && chip.GetAbilityCount() == 1 &&
           ((rope && rope->GetPower() == 1) || (ice && ice->Power() == 1) ||
            chip.GetAbility<AdditionalItemAbility>());
}

// An empty slot is suitable too, provided that no honey, water or layer from the list is there.
bool IsSuitable(const Slot& slot, LastLayers lastLayers = LastLayers::LetThrough) {
    constexpr Layer inTheWay[]{Layer::Water,      Layer::Jelly, Layer::Transporter,
                               Layer::SteelPlate, Layer::Block, Layer::Obstacle};
    const Chip* chip = slot.GetChip();
    return (!chip || (IsPlainEnough(*chip) && IsOpen(*chip, lastLayers))) &&
           !slot.GetAbility<HoneyAbility>() && !slot.water &&
           std::ranges::none_of(inTheWay, [&](Layer layer) { return slot.Get(layer) != nullptr; });
}

bool HasPlaid(const Slot* slot) {
    return slot && slot->Get(Layer::Plaid);
}

}  // namespace

// --- how it spreads

void PlaidMiniLogic::SetPlaidOnSlot(Slot* slot) {
    // Leaving out covered cells matters for the goal as well: each call that gets past this point
    // and lays a layer collects one.
    if (!slot || HasPlaid(slot) || !IsSuitable(*slot)) {
        return;
    }
    auto* layer = LayOn<PlaidAbility>(*slot, Constants::PLAID_ABILITY);
    if (!layer) {
        return;
    }
    // The new cell joins its neighbours, so their edges towards it have to be drawn again.
    for (Side side : Utils::allSides) {
        if (Slot* beside = slot->GetNearSlot(side); HasPlaid(beside)) {
            beside->Get<PlaidAbility>()->UpdatePlaidBorder();
        }
    }
    SessionAssistant::Collect(ChipType::PlaidAbility, *slot, Flight);
}

void PlaidMiniLogic::OnCollapseGroup(const std::vector<Chip*>& chips) {
    // This is settled before any cell is covered, so the order of the chips makes no difference.
    // The covered cell must itself be suitable, or it passes nothing on.
    const bool touchesPlaid = std::ranges::any_of(chips, [](const Chip* chip) {
        const Slot* slot = chip ? chip->GetSlot() : nullptr;
        return HasPlaid(slot) && IsSuitable(*slot);
    });
    for (Chip* chip : chips) {
        if (touchesPlaid && chip) {
            SetPlaidOnSlot(chip->GetSlot());
        }
    }
}

void PlaidMiniLogic::OnExplosionActive(Slot* activationSlot, Slot* finalSlot) {
    if (HasPlaid(activationSlot)) {
        SetPlaidOnSlot(finalSlot);
    }
}

void PlaidMiniLogic::OnExplosionMapActive(Slot* activationSlot, Slot* finalSlot,
                                          const std::vector<Cell>& explosionMap) {
    // Either end will do here, while OnExplosionActive asks only about the cell where the power-up
    // started.
    if (HasPlaid(activationSlot) || HasPlaid(finalSlot)) {
        SetPlaidOnSlotByExplosion(finalSlot, explosionMap);
    }
}

void PlaidMiniLogic::SetPlaidOnSlotByExplosion(Slot* centre,
                                               const std::vector<Cell>& explosionMap) {
    // An unsuitable centre stops the whole spread. A centre that is already covered does not:
    // SetPlaidOnSlot skips it and the cells around it still get their turn.
    if (!centre || !IsSuitable(*centre)) {
        return;
    }
    SetPlaidOnSlot(centre);
    // The map holds offsets, so a centre at (3, 4) and an offset of (1, 0) give the cell (4, 4).
    for (Cell way : explosionMap) {
        SetPlaidOnSlot(FieldAssistant::Main().GetSlot(centre->GetCell() + way));
    }
}

// It takes the blanket along from any cell that it has flown over.
void PlaidMiniLogic::OnRocketFly(int x, int y, Slot* target, MoveDirection direction) {
    const Cell start{x, y};
    if (!target || target->GetCell() == start) {
        return;
    }
    // The line is searched backwards, from the target against the flight, up to and including the
    // start. The first covered cell whose piece has no last layer left settles it.
    for (const engine::Ref<Slot>& passed :
         FieldAssistant::Main().GetLine(*target, Utils::MirrorSide(SideOf(direction)))) {
        if (HasPlaid(passed) && IsSuitable(*passed, LastLayers::Hold)) {
            SetPlaidOnSlot(target);
            return;
        }
        if (passed->GetCell() == start) {
            return;
        }
    }
}

}  // namespace match3
