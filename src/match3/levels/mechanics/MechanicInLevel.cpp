#include "match3/levels/mechanics/MechanicInLevel.h"

#include <algorithm>
#include <map>

#include "match3/board/ChipType.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/board/Utils.h"
#include "match3/covers/IceChestnutAbility.h"
#include "match3/covers/LockAbility.h"
#include "match3/covers/SoapBubbleAbility.h"
#include "match3/covers/SpecialSlotGenerationAbility.h"
#include "match3/goals/CollectLevelLogic.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/CoinContent.h"
#include "match3/pieces/PlateFruits.h"

namespace match3 {

namespace {

// Kinds of pieces by the tutorial that tells of them.
const std::map<std::string_view, std::string_view> pieces{
    {"Ice_Jam", "IceMushroom"},  {"AddMove", "CapChip"},
    {"Lawnmover", "Lawnmower"},  {"Earth", "GroundComposite"},
    {"Ball", "BallonChip"},      {"AnimalStatue", "StatueChip"},
    {"Flower", "ColoredItem"},   {"HiddenAnimal", "HiddenAnimalBlockChip"},
    {"Cannon", "ChipShooter"},   {"SoapBubblesBottle", "SoapBubblesBottle"},
    {"ToyBox", "ToyBox"},        {"Dragon", "DragonRocket"},
    {"Firework", "FireworkBox"}, {"ColoredUmbrella", "ColoredUmbrella"},
    {"Snowflake", "Snowflake"},  {"SantaHat", "SantaHat"},
    {"ColorBall", "ColorBall"},
};

bool HasGoal(ChipType id) {
    const CollectLevelLogic* logic = CollectLevelLogic::Played();
    return logic && logic->GetTask(static_cast<int>(id));
}

template <class Test>
bool AnySlot(Test test) {
    return std::ranges::any_of(FieldAssistant::Main().allSlots,
                               [&](const Slot* slot) { return test(*slot); });
}

template <class Test>
bool AnyPiece(Test test) {
    return std::ranges::any_of(FieldAssistant::Main().allChips,
                               [&](const Chip* chip) { return chip->GetSlot() && test(*chip); });
}

bool HasLayer(Layer layer, std::string_view type) {
    return AnySlot([&](const Slot& slot) {
        const Immovable* found = slot.Get(layer);
        return found && found->GetType().shortName == type;
    });
}

template <class Cover>
bool HasCover() {
    return AnyPiece([](const Chip& chip) { return chip.GetAbility<Cover>() != nullptr; });
}

const std::map<std::string_view, bool (*)()> others{
    {"KillerWhale", [] { return HasGoal(ChipType::WhaleKiller); }},
    {"SteelPlate", [] { return HasGoal(ChipType::SteelPlate); }},
    {"Ice_Nut", HasCover<IceChestnutAbility>},
    {"Lock1", HasCover<LockAbility>},
    {"PlateFruits", HasCover<PlateFruits>},
    {"Bubble", HasCover<SoapBubbleAbility>},
    {"Transporter", [] { return HasLayer(Layer::Transporter, "Transporter"); }},
    {"ChipsFountain", [] { return HasLayer(Layer::Block, "Flowerbed"); }},
    {"Stone", [] { return HasLayer(Layer::Block, "Stone"); }},
    {"Portals", [] { return AnySlot([](const Slot& slot) { return slot.Get(Layer::Portal); }); }},
    {"Yogurt", [] { return AnySlot([](const Slot& slot) { return slot.honey; }); }},
    {"CoinsAim",
     [] {
         return AnyPiece([](const Chip& chip) {
             auto* ground = dynamic_cast<const GroundComposite*>(&chip);
             return ground && ground->Coins();
         });
     }},
    {"Wall",
     [] {
         return AnySlot([](const Slot& slot) {
             return std::ranges::any_of(Utils::straightSides,
                                        [&](Side side) { return slot.HasWall(side); });
         });
     }},
    {"Generator",
     [] {
         return AnySlot([](const Slot& slot) {
             return slot.GetAbility<SpecialSlotGenerationAbility>() != nullptr;
         });
     }},
    // Boosters that the player has had since then.
    {"CrossRocket", [] { return true; }},
    {"Glove", [] { return true; }},
};

}  // namespace

bool IsMechanicInLevel(std::string_view key) {
    if (auto piece = pieces.find(key); piece != pieces.end()) {
        return AnyPiece(
            [&](const Chip& chip) { return chip.GetType().shortName == piece->second; });
    }
    auto other = others.find(key);
    return other != others.end() && other->second();
}

}  // namespace match3
