#include "match3/levels/mechanics/DragonTargetFinder.h"

#include <algorithm>

#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/board/Touched.h"
#include "match3/board/Utils.h"
#include "match3/covers/Flowerbed.h"
#include "match3/covers/HoneyAbility.h"
#include "match3/covers/Jelly.h"
#include "match3/covers/LockAbility.h"
#include "match3/covers/PathAbility.h"
#include "match3/covers/SoapBubbleAbility.h"
#include "match3/covers/SteelPlate.h"
#include "match3/covers/Stone.h"
#include "match3/pieces/BallonChip.h"
#include "match3/pieces/BerryChip.h"
#include "match3/pieces/ChipShooter.h"
#include "match3/pieces/ColoredItem.h"
#include "match3/pieces/ExplodingBox.h"
#include "match3/pieces/FireworkBox.h"
#include "match3/pieces/GrassCarpet.h"
#include "match3/pieces/GroundComposite.h"
#include "match3/pieces/HiddenAnimalBlockChip.h"
#include "match3/pieces/MushroomChip.h"
#include "match3/pieces/PlateFruits.h"
#include "match3/pieces/SoapBubblesBottle.h"
#include "match3/pieces/StatueChip.h"
#include "match3/pieces/WalkingAnimal.h"
#include "match3/pieces/WaterNomadChip.h"

namespace match3 {

using Slots = DragonTargetFinder::Slots;

namespace {

// Goals for which the piece of that very number is hit.
constexpr std::array PiecesOfTheirNumber{
    ChipType::Nut,       ChipType::Ground,    ChipType::Ladybug, ChipType::Bomb_R0,
    ChipType::Bomb_R1,   ChipType::Bomb_R2,   ChipType::Bomb_R3, ChipType::Block,
    ChipType::Lawnmower, ChipType::Snowflake, ChipType::ToyBox,  ChipType::ToyBoxBear,
    ChipType::EasterEgg, ChipType::ColorBall, ChipType::Compass, ChipType::ColoredUmbrella,
    ChipType::Hazelnut,
};

// The piece of a cell, or what covers it, is of that class or derives from it.
template <class... Kinds>
bool Holds(const Slot& slot) {
    const Chip* chip = slot.GetChip();
    return chip && !chip->IsDestroing() &&
           (Touched::IsOneOf<Kinds...>(*chip) || chip->AnyAbility([](const Ability& cover) {
               return Touched::IsOneOf<Kinds...>(cover);
           }));
}

template <class Cover>
bool HasOnPiece(const Slot& slot) {
    return slot.GetChip() && slot.GetChip()->GetAbility<Cover>();
}

template <class Kind>
bool HasBlock(const Slot& slot) {
    const Immovable* block = slot.Get(Layer::Block);
    return block && Touched::IsExactly<Kind>(*block);
}

// The animal stands beside this cell, and its road leads here.
template <class Animal, class Road>
bool IsNextFor(const Slot& slot) {
    return std::ranges::any_of(Utils::straightSides, [&](Side side) {
        const Slot* from = slot.GetNearSlot(side);
        const Road* road = from && Holds<Animal>(*from) ? from->GetAbility<Road>() : nullptr;
        return road && road->Direction == Utils::MirrorSide(side);
    });
}

bool TakesPlaid(const Slot& slot) {
    for (Layer layer : {Layer::Jelly, Layer::Transporter, Layer::SteelPlate, Layer::Plaid}) {
        if (slot.Get(layer)) {
            return false;
        }
    }
    const bool isRoad =
        slot.GetAbility<PantherPathAbility>() || slot.GetAbility<KangarooPathAbility>();
    const Immovable* block = slot.Get(Layer::Block);
    return !slot.water && !isRoad && !(block && Touched::IsOneOf<Flowerbed>(*block)) &&
           !Holds<ChipShooter, WaterNomadChip, FireworkBox, SoapBubblesBottle, GrassCarpet,
                  MushroomChip>(slot);
}

bool Helps(const Slot& slot, ChipType goal) {
    switch (goal) {
        case ChipType::Coin:
            return Holds<GroundComposite>(slot) && slot.GetChip()->Object().Child("CoinContent");
        case ChipType::Lizard:
            return Holds<BallonChip>(slot);
        case ChipType::Honey:
            return slot.GetAbility<HoneyAbility>() != nullptr;
        case ChipType::Grass:
            return slot.Get<Jelly>() != nullptr;
        case ChipType::Stone:
            return HasBlock<Stone>(slot);
        case ChipType::SteelPlate:
            return slot.Get<SteelPlate>() != nullptr;
        case ChipType::OneLevelLock:
        case ChipType::TwoLevelLock:
            return HasOnPiece<LockAbility>(slot);
        case ChipType::SoapBubble:
            return HasOnPiece<SoapBubbleAbility>(slot);
        case ChipType::ColoredItem:
            return Holds<ColoredItem>(slot);
        case ChipType::ExplodingBox:
            return Holds<ExplodingBox>(slot);
        case ChipType::PlateFruits:
            return Holds<PlateFruits>(slot);
        case ChipType::FoxStatue:
        case ChipType::ElephantStatue:
        case ChipType::TurtleStatue:
            return Holds<StatueChip>(slot);
        case ChipType::WhaleKiller:
            return Holds<WaterNomadChip>(slot) && slot.GetChip()->Levels() > 0;
        case ChipType::Panther:
        case ChipType::SeamlessAnimal:
            return IsNextFor<Panther, PantherPathAbility>(slot);
        case ChipType::Kangaroo:
            return IsNextFor<Kangaroo, KangarooPathAbility>(slot);
        case ChipType::PlaidAbility:
            return TakesPlaid(slot);
        default:
            return std::ranges::count(PiecesOfTheirNumber, goal) > 0 && slot.GetChip() &&
                   slot.GetChip()->id == static_cast<int>(goal) && !slot.GetChip()->IsDestroing();
    }
}

Slots Find(const Board::SlotTest& test) {
    Slots found;
    FieldAssistant::Main().GetSlots(test, found);
    return found;
}

// Open stumps with somebody inside, else those that the next hit opens, else any.
Slots FindStumps(ChipType goal) {
    auto find = [goal](auto test) {
        return Find([&](Slot& slot) {
            const auto* stump = dynamic_cast<HiddenAnimalBlockChip*>(slot.GetChip());
            const bool isMeant = goal != ChipType::HiddenAnimalNYFox ||
                                 dynamic_cast<const HiddenAnimalNYBlockChip*>(stump);
            return stump && isMeant && test(*stump);
        });
    };
    using Stump = const HiddenAnimalBlockChip&;
    Slots stumps = find([](Stump stump) { return stump.IsOpen() && stump.IsAnimalInside(); });
    if (stumps.empty()) {
        stumps = find([](Stump stump) { return stump.Level() == 2; });
    }
    return stumps.empty() ? find([](Stump) { return true; }) : stumps;
}

bool IsFruit(const Slot& slot) {
    const Chip* chip = slot.GetChip();
    return chip && !chip->IsDestroing() && Touched::IsExactly<BerryChip>(*chip);
}

Slots FindAll(ChipType goal) {
    switch (goal) {
        case ChipType::Null:
            return Find(&IsFruit);
        case ChipType::HiddenAnimalFox:
        case ChipType::HiddenAnimalRacoon:
        case ChipType::HiddenAnimalNYFox:
            return FindStumps(goal);
        default:
            return Find([goal](Slot& slot) { return Helps(slot, goal); });
    }
}

// What covers much of the board is looked for until a free cell is found.
bool IsEverywhere(ChipType goal) {
    return goal == ChipType::Grass || goal == ChipType::PlaidAbility;
}

}  // namespace

Slot* DragonTargetFinder::Draw(Slots& from, const Slots& blacklist) {
    Slots drawn;
    Utils::RandomMigrate(drawn, from, 1, blacklist);
    return drawn.empty() ? nullptr : drawn[0];
}

// Two draws. Where the fruit has run out, the second one also knows the beds in which it grows.
Slot* DragonTargetFinder::GetFruit(ChipType colour, const Slots& blacklist) {
    const int id = static_cast<int>(colour);
    Slots slots = Find([id](Slot& slot) { return IsFruit(slot) && slot.GetChip()->id == id; });
    if (Slot* fruit = Draw(slots, blacklist)) {
        return fruit;
    }
    std::ranges::copy(Find([id](Slot& slot) {
                          return HasBlock<Flowerbed>(slot) && slot.Get(Layer::Block)->id == id;
                      }),
                      std::back_inserter(slots));
    return Draw(slots, blacklist);
}

Slot* DragonTargetFinder::Get(ChipType goal, const Slots& blacklist) {
    switch (goal) {
        case ChipType::Cherry:
        case ChipType::Apple:
        case ChipType::Bilberry:
        case ChipType::Lemon:
        case ChipType::Grape:
        case ChipType::Raspberry:
        case ChipType::Water:
            return GetFruit(goal, blacklist);
        case ChipType::SantaHat:
        case ChipType::HeartDrop:
            return GetBelow(goal, blacklist);
        case ChipType::Jam:
        case ChipType::IceMushroom:
            return GetForMushroom(goal, blacklist);
        default:
            break;
    }
    Slots slots = FindAll(goal);
    if (IsEverywhere(goal)) {
        std::erase_if(slots, [&](Slot* slot) { return std::ranges::count(blacklist, slot) > 0; });
    }
    return Draw(slots, blacklist);
}

}  // namespace match3
