#include "match3/levels/mechanics/HoneyMiniLogic.h"

#include <algorithm>
#include <utility>

#include "engine/base/Random.h"
#include "match3/board/Constants.h"
#include "match3/board/ContentAssistant.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/board/Utils.h"
#include "match3/covers/HoneyAbility.h"
#include "match3/covers/SoapBubbleAbility.h"
#include "match3/goals/CollectLevelLogic.h"
#include "match3/goals/PanelCollectingTask.h"
#include "match3/levels/mechanics/KnownMechanic.h"
#include "match3/moves/AfterMove.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/ColoredItem.h"
#include "match3/pieces/DummyChip.h"

namespace match3 {

FIELDS(HoneyMiniLogic)

static bool HasHoney(const FieldData& level) {
    return level.AnyCell([](const CellData& cell) { return cell.yogurt > 0; });
}

static const KnownMechanic honey({.name = "Honey",
                                  .type = HoneyMiniLogic::StaticType,
                                  .isWanted = HasHoney,
                                  .lasts = Lasts::WhileWanted,
                                  .place = 1});

constexpr int HoneyGoal = static_cast<int>(ChipType::Honey);

void HoneyMiniLogic::WhenCreated() {
    LevelMiniLogic::WhenCreated();
    EventManager::AddHandler(this);
    SessionAssistant::OnMovesCountWasChanged.Add(this, &HoneyMiniLogic::MovesChanged);
    AfterMove::Always(*this, Turn::Spreading, Moves::EachInTime, &HoneyMiniLogic::Spread);
}

void HoneyMiniLogic::Initialize(const FieldData& data) {
    LevelMiniLogic::Initialize(data);
    lastMove = SessionAssistant::MovesCount();
    movesThatHit = 0;
    _plague = data.yogurt.count > 0;
    if (_plague) {
        MakeGoal();
    }
}

// All the honey there is, however much the level asks for.
void HoneyMiniLogic::MakeGoal() const {
    const int count = FieldAssistant::Main().GetCachedItemsCount(HoneyAbility::StaticType());
    CollectLevelLogic* level = CollectLevelLogic::Played();
    if (level && count > 0) {
        level->Make<PanelCollectingTask>(HoneyGoal, count);
    }
}

void HoneyMiniLogic::ResetAll() {
    LevelMiniLogic::ResetAll();
    movesThatHit = 0;
}

// Moves were won or bought.
void HoneyMiniLogic::MovesChanged(int, int now) {
    lastMove = std::max(lastMove, now);
}

// What a booster takes away between two moves doesn't keep it from growing.
void HoneyMiniLogic::OnHoneyDestroy(HoneyAbility&, Interact::Explosion) {
    const int move = SessionAssistant::MovesMade();
    if (SessionAssistant::MovesCount() < lastMove && std::exchange(lastHit, move) != move) {
        ++movesThatHit;
    }
}

// --- it grows

engine::Routine HoneyMiniLogic::Spread() {
    lastMove = SessionAssistant::MovesCount();
    if (movesThatHit > 0) {
        --movesThatHit;
        co_return;
    }
    if (!FieldAssistant::Main().HasCachedItems<HoneyAbility>()) {
        co_return;
    }
    Show::Sound(Constants::YOGURT_APPEAR);
    const std::vector<Slot*> free = FindFreeNeighbours();
    if (!free.empty()) {
        Cover(*engine::Random::Rules().Pick(free));
    }
}

// What is too large for it, or has to be reached.
static bool StandsOutOfHoney(const Chip& chip) {
    constexpr ChipType kinds[]{ChipType::ColorBottle,    ChipType::Panther,
                               ChipType::Kangaroo,       ChipType::RiddleBox,
                               ChipType::Lawnmower,      ChipType::HiddenAnimalBlockChip,
                               ChipType::FoxStatue,      ChipType::HiddenAnimalNYBlockChip,
                               ChipType::ElephantStatue, ChipType::TurtleStatue,
                               ChipType::WhaleKiller,    ChipType::FireworkBox,
                               ChipType::ChipShooter,    ChipType::SoapBubblesBottle,
                               ChipType::ToyBox,         ChipType::ToyBoxBear,
                               ChipType::Ladybug,        ChipType::GrassCarpet,
                               ChipType::CoffeCup,       ChipType::Compass};
    const bool isPartOfMore = dynamic_cast<const DummyChip*>(&chip);
    return std::ranges::count(kinds, static_cast<ChipType>(chip.id)) > 0 || isPartOfMore ||
           chip.chipType == "Lizard" || dynamic_cast<const ColoredItem*>(&chip);
}

static bool TakesHoney(const Slot& slot) {
    const Chip* chip = slot.GetChip();
    return chip && !slot.GetAbility<HoneyAbility>() && !slot.Get(Layer::Transporter) &&
           !slot.Has(WaitChip) && !chip->GetAbility<SoapBubbleAbility>() &&
           !StandsOutOfHoney(*chip);
}

std::vector<Slot*> HoneyMiniLogic::FindFreeNeighbours() {
    std::vector<Slot*> free;
    for (const HoneyAbility* one : FieldAssistant::Main().GetCachedItems<HoneyAbility>()) {
        const Slot* slot = FieldAssistant::Main().GetSlot(one->X(), one->Y());
        for (Side side : Utils::straightSides) {
            Slot* beside = slot ? slot->GetNearSlot(side) : nullptr;
            if (beside && TakesHoney(*beside)) {
                free.push_back(beside);
            }
        }
    }
    return free;
}

void HoneyMiniLogic::Cover(Slot& slot) const {
    auto* layer = ContentAssistant::GetItem<HoneyAbility>(Constants::HONEY_ABILITY);
    if (!layer) {
        return;
    }
    slot.AddAbility(*layer);
    HoneyAbility::UpdateNearHoney(slot);
    const CollectLevelLogic* level = _plague ? CollectLevelLogic::Played() : nullptr;
    if (CollectingTask* goal = level ? level->GetTask(HoneyGoal) : nullptr) {
        goal->SetNeed(goal->Need() + 1);
    }
}

}  // namespace match3
