#include "match3/levels/mechanics/DragonRocketMiniLogic.h"

#include <algorithm>

#include "match3/board/ChipType.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/board/Touched.h"
#include "match3/goals/CollectLevelLogic.h"
#include "match3/levels/mechanics/BlacklistModule.h"
#include "match3/levels/mechanics/DragonTargetFinder.h"
#include "match3/levels/mechanics/KnownMechanic.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/ColorBottle.h"
#include "match3/pieces/CompassChip.h"
#include "match3/pieces/GrassCarpet.h"
#include "match3/pieces/Lawnmower.h"
#include "match3/powerups/RainbowChip.h"
#include "match3/powerups/SwapRocket.h"

namespace match3 {

FIELDS(DragonRocketMiniLogic)

static const KnownMechanic targeting({.name = "DragonRocket",
                                      .type = DragonRocketMiniLogic::StaticType,
                                      .place = 101});

std::vector<int> DragonRocketMiniLogic::GetTargetIdlist() {
    std::vector<int> ids;
    if (auto* level = dynamic_cast<CollectLevelLogic*>(SessionAssistant::Logic())) {
        for (const engine::Ref<CollectingTask>& task : level->GetMainTaskList()) {
            if (!task->Complete()) {
                ids.push_back(task->TargetId);
            }
        }
    }
    return ids;
}

// Nothing harms a bottle; a fruit of its colour fills it.
static Slot* FruitFor(const ColorBottle& bottle) {
    auto isWanted = [&](const Slot& slot) {
        return slot.GetChip() && slot.GetChip()->id == bottle.TargetColor();
    };
    return FieldAssistant::Main().GetRandomSlot(isWanted, isWanted);
}

static Slot* FruitForBottles() {
    const std::vector<ColorBottle*> bottles = FieldAssistant::Main().GetCachedItems<ColorBottle>();
    auto unfilled = std::ranges::find(bottles, false, &ColorBottle::Filled);
    return unfilled == bottles.end() ? nullptr : FruitFor(**unfilled);
}

template <class... Kinds>
static bool HoldsOneOf(const Slot& slot) {
    return slot.GetChip() && Touched::IsOneOf<Kinds...>(*slot.GetChip());
}

// Some goals are served although nothing of theirs can be aimed at: what is in the way of the
// juice, or what the finders leave alone.
static Slot* FallBack(ChipType goal) {
    auto anySlot = [](const Board::SlotTest& test) {
        return FieldAssistant::Main().GetRandomSlot(test, test);
    };
    switch (goal) {
        case ChipType::Jam:
            return anySlot([](const Slot& slot) { return slot.Get(Layer::Block) != nullptr; });
        case ChipType::Grass:
            return anySlot(&HoldsOneOf<GrassCarpet>);
        case ChipType::ColorBottle:
            return FruitForBottles();
        case ChipType::Compass:
            return anySlot(&HoldsOneOf<CompassChip>);
        default:
            return nullptr;
    }
}

Slot* DragonRocketMiniLogic::GetTarget(std::vector<Slot*> blacklist) const {
    if (const BlacklistModule* banned = BlacklistModule::Current()) {
        blacklist.insert(blacklist.end(), banned->GetList().begin(), banned->GetList().end());
    }
    for (int id : GetTargetIdlist()) {
        const auto goal = static_cast<ChipType>(id);
        Slot* slot = DragonTargetFinder::Get(goal, blacklist);
        if (auto* bottle = slot ? dynamic_cast<ColorBottle*>(slot->GetChip()) : nullptr) {
            slot = FruitFor(*bottle);
        }
        if (Slot* target = slot ? slot : FallBack(goal)) {
            return target;
        }
    }
    return DragonTargetFinder::Get(ChipType::Null, blacklist);
}

Slot* DragonRocketMiniLogic::GetTargetForRocket() const {
    std::vector<Slot*> spared;
    FieldAssistant::Main().GetSlots(&HoldsOneOf<RainbowChip, ColorBottle, Lawnmower, SwapRocket>,
                                    spared);
    return GetTarget(std::move(spared));
}

}  // namespace match3
