/*
 * Answers whether the current board has what a tutorial key stands for. Two tables share the keys:
 * one maps a key to a type of piece, the other to a test of its own for covers, layers, goals and
 * the like. IsMechanicInLevel() looks in the first and then in the second, and the small templates
 * above it do the searching. Nothing is remembered between calls, so each answer fits the board at
 * that moment.
 */
#include "match3/levels/mechanics/MechanicInLevel.h"

#include <algorithm>
#include <map>

#include "match3/board/ChipType.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/board/Touched.h"
#include "match3/board/Utils.h"
#include "match3/covers/Flowerbed.h"
#include "match3/covers/IceChestnutAbility.h"
#include "match3/covers/LockAbility.h"
#include "match3/covers/SoapBubbleAbility.h"
#include "match3/covers/SpecialSlotGenerationAbility.h"
#include "match3/covers/Stone.h"
#include "match3/covers/Transporter.h"
#include "match3/goals/CollectLevelLogic.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/BallonChip.h"
#include "match3/pieces/CapChip.h"
#include "match3/pieces/ChipShooter.h"
#include "match3/pieces/CoinContent.h"
#include "match3/pieces/ColorBall.h"
#include "match3/pieces/ColoredItem.h"
#include "match3/pieces/ColoredUmbrella.h"
#include "match3/pieces/DragonRocket.h"
#include "match3/pieces/FireworkBox.h"
#include "match3/pieces/GroundComposite.h"
#include "match3/pieces/HiddenAnimalBlockChip.h"
#include "match3/pieces/IceMushroom.h"
#include "match3/pieces/Lawnmower.h"
#include "match3/pieces/MushroomChip.h"
#include "match3/pieces/PlateFruits.h"
#include "match3/pieces/Snowflake.h"
#include "match3/pieces/SoapBubblesBottle.h"
#include "match3/pieces/StatueChip.h"
#include "match3/pieces/ToyBox.h"

namespace match3 {

namespace {

// Kinds of pieces by the tutorial that tells of them.
const std::map<std::string_view, const engine::Type& (*)()> pieces{
    {"Ice_Jam", IceMushroom::StaticType},  {"AddMove", CapChip::StaticType},
    {"Lawnmover", Lawnmower::StaticType},  {"Earth", GroundComposite::StaticType},
    {"Ball", BallonChip::StaticType},      {"AnimalStatue", StatueChip::StaticType},
    {"Flower", ColoredItem::StaticType},   {"HiddenAnimal", HiddenAnimalBlockChip::StaticType},
    {"Cannon", ChipShooter::StaticType},   {"SoapBubblesBottle", SoapBubblesBottle::StaticType},
    {"ToyBox", ToyBox::StaticType},        {"Dragon", DragonRocket::StaticType},
    {"Firework", FireworkBox::StaticType}, {"ColoredUmbrella", ColoredUmbrella::StaticType},
    {"Snowflake", Snowflake::StaticType},  {"SantaHat", SantaHat::StaticType},
    {"ColorBall", ColorBall::StaticType},
};

// Asks the goals and not the board, so it can be true before any such piece is there. Without a
// played CollectLevelLogic the answer is no.
bool HasGoal(ChipType id) {
    const CollectLevelLogic* logic = CollectLevelLogic::Played();
    return logic && logic->GetTask(static_cast<int>(id));
}

// Stops at the first cell that passes; a board without cells gives false.
template <class Test>
bool AnySlot(Test test) {
    return std::ranges::any_of(FieldAssistant::Main().allSlots,
                               [&](const Slot* slot) { return test(*slot); });
}

// Pieces that stand in no cell are passed over before the test sees them, so a test may rely on
// the piece having one.
template <class Test>
bool AnyPiece(Test test) {
    return std::ranges::any_of(FieldAssistant::Main().allChips,
                               [&](const Chip* chip) { return chip->GetSlot() && test(*chip); });
}

// A layer can hold different kinds: Flowerbed and Stone are both looked up in Layer::Block. That
// is why the exact type is compared, and finding something in the layer isn't enough.
template <class Kind>
bool HasLayer(Layer layer) {
    return AnySlot([&](const Slot& slot) {
        const Immovable* found = slot.Get(layer);
        return found && Touched::IsExactly<Kind>(*found);
    });
}

// Looks for an ability on the pieces, not on the cells. For an ability of a cell use AnySlot(), as
// "Generator" does.
template <class Cover>
bool HasCover() {
    return AnyPiece([](const Chip& chip) { return chip.GetAbility<Cover>() != nullptr; });
}

// For keys that a type of piece can't answer. The tests are plain function pointers, so the
// lambdas here can't capture anything. A key that is in the table of pieces as well would never
// get here.
const std::map<std::string_view, bool (*)()> others{
    {"KillerWhale", [] { return HasGoal(ChipType::WhaleKiller); }},
    {"SteelPlate", [] { return HasGoal(ChipType::SteelPlate); }},
    {"Ice_Nut", HasCover<IceChestnutAbility>},
    {"Lock1", HasCover<LockAbility>},
    {"PlateFruits", HasCover<PlateFruits>},
    {"Bubble", HasCover<SoapBubbleAbility>},
    {"Transporter", [] { return HasLayer<Transporter>(Layer::Transporter); }},
    {"ChipsFountain", [] { return HasLayer<Flowerbed>(Layer::Block); }},
    {"Stone", [] { return HasLayer<Stone>(Layer::Block); }},
    {"Portals", [] { return AnySlot([](const Slot& slot) { return slot.Get(Layer::Portal); }); }},
    {"Yogurt", [] { return AnySlot([](const Slot& slot) { return slot.honey; }); }},
    {"CoinsAim",
     [] {
         // Ground alone isn't enough, it has to hold coins.
         return AnyPiece([](const Chip& chip) {
             auto* ground = dynamic_cast<const GroundComposite*>(&chip);
             return ground && ground->Coins();
         });
     }},
    {"Wall",
     [] {
         // A wall on one straight side of one cell will do.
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
        // Compares the addresses of the type objects, so only the exact type counts: a piece of a
        // derived class needs an entry of its own. The stored function is called here and not when
        // the table is built.
        return AnyPiece([&](const Chip& chip) { return &chip.GetType() == &piece->second(); });
    }
    auto other = others.find(key);
    // A key that neither table knows gives false.
    return other != others.end() && other->second();
}

}  // namespace match3
