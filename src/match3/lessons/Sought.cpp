/*
 * Finds the cells where a named kind of thing lies on the board. FindSought first looks the name
 * up in a table of searches and otherwise takes it as the name of a reflected class, whose
 * components it gathers from the scene. The table holds functions, not results, so each call sees
 * the board as it is now. Within one entry the searches run from the most to the least wanted, and
 * the first that finds something supplies the whole answer.
 */
#include "match3/lessons/Sought.h"

#include <algorithm>
#include <functional>
#include <map>

#include "engine/base/Format.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Slot.h"
#include "match3/board/Touched.h"
#include "match3/board/Utils.h"
#include "match3/covers/BerriesBush.h"
#include "match3/covers/Flowerbed.h"
#include "match3/covers/HoneyAbility.h"
#include "match3/covers/IceChestnutAbility.h"
#include "match3/covers/LockAbility.h"
#include "match3/covers/SoapBubbleAbility.h"
#include "match3/covers/SpecialSlotGenerationAbility.h"
#include "match3/covers/SteelPlate.h"
#include "match3/covers/Stone.h"
#include "match3/covers/Transporter.h"
#include "match3/pieces/AcornChip.h"
#include "match3/pieces/AutoFeeder.h"
#include "match3/pieces/BallonChip.h"
#include "match3/pieces/CapChip.h"
#include "match3/pieces/ChipShooter.h"
#include "match3/pieces/CoinContent.h"
#include "match3/pieces/ColorBall.h"
#include "match3/pieces/ColoredItem.h"
#include "match3/pieces/ColoredUmbrella.h"
#include "match3/pieces/DragonRocket.h"
#include "match3/pieces/ExplodingBox.h"
#include "match3/pieces/FireworkBox.h"
#include "match3/pieces/GroundComposite.h"
#include "match3/pieces/HiddenAnimalBlockChip.h"
#include "match3/pieces/IceMushroom.h"
#include "match3/pieces/Lawnmower.h"
#include "match3/pieces/MushroomChip.h"
#include "match3/pieces/PlateFruits.h"
#include "match3/pieces/Snowflake.h"
#include "match3/pieces/StatueChip.h"
#include "match3/pieces/ToyBox.h"
#include "match3/pieces/WaterNomadChip.h"

namespace match3 {

namespace {

using Slots = std::vector<Slot*>;
using Search = std::function<Slots()>;

// Where something lies; null while it is carried or buried.
template <class T>
Slot* CellOf(const T& item) {
    return Touched::CellOf(item);
}
// Coins lie inside another piece, so their cell is that of the parent. This overload wins over the
// template for CoinContent and must stand before All, which calls it.
Slot* CellOf(const CoinContent& coins) {
    return coins.GetParent() ? coins.GetParent()->GetSlot() : nullptr;
}

// In the order in which they came to the board.
template <class T>
Search All(std::function<bool(const T&)> fits = nullptr) {
    // The filter is moved into the search, because the search lives on in the table long after
    // this call has returned.
    return [fits = std::move(fits)] {
        Slots found;
        for (const T* item : FieldAssistant::Main().GetCachedItems<T>()) {
            Slot* slot = CellOf(*item);
            // Items without a cell are left out, so callers never get a null slot. An empty filter
            // lets everything through.
            if (slot && (!fits || fits(*item))) {
                found.push_back(slot);
            }
        }
        return found;
    };
}

// Goes through cells instead of pieces, for things that are a property of the cell or of what
// covers its piece.
Search AllSlots(std::function<bool(const Slot&)> fits) {
    return [fits = std::move(fits)] {
        Slots found;
        FieldAssistant::Main().GetSlots([&](Slot& slot) { return fits(slot); }, found);
        return found;
    };
}

// The cover is an ability of the piece, so a cell without a piece never matches.
template <class Cover>
Search Covered() {
    return AllSlots(
        [](const Slot& slot) { return slot.GetChip() && slot.GetChip()->GetAbility<Cover>(); });
}

// Matches the health exactly, so the table has to list each value it wants. With statues at 3 and
// 1 on the board, Statues(4) finds nothing and Statues(3) returns the first statue alone.
Search Statues(int health) {
    return All<StatueChip>([=](const StatueChip& statue) { return statue.GetHP() == health; });
}

// The power is a lower bound, and the id keeps apart kinds of box that share the class ToyBox.
// With boxes of power 1 and 0, the search for 2 is empty and the one for 1 returns just the
// stronger box.
Search Boxes(ChipType id, int leastPower) {
    return All<ToyBox>([=](const ToyBox& box) {
        return box.id == static_cast<int>(id) && box.PowerLevel() >= leastPower;
    });
}

// The table asks for 2 and then 1, so a plate at level 0 is not found.
Search Plates(int leastLevel) {
    return All<SteelPlate>([=](const SteelPlate& plate) { return plate.level >= leastLevel; });
}

Search Whales(int leastStage) {
    return All<WaterNomadChip>(
        [=](const WaterNomadChip& whale) { return whale.GetStage() >= leastStage; });
}

using Hideout = HiddenAnimalBlockChip;

// One wall on any straight side is enough.
bool HasWall(const Slot& slot) {
    return std::ranges::any_of(Utils::straightSides, [&](Side side) { return slot.HasWall(side); });
}

// The first search that finds something counts.
const std::map<std::string, std::vector<Search>>& Searches() {
    // Built at the first call and kept from then on, so pointers to its entries stay valid. The
    // keys are whole names with "FUEFind" in front; some end in "Action" and some do not, which
    // SearchesFor has to allow for.
    static const std::map<std::string, std::vector<Search>> all{
        {"FUEFindAddMoveAction", {All<CapChip>()}},
        {"FUEFindAnimalStatueAction", {Statues(4), Statues(3), Statues(2), Statues(1)}},
        {"FUEFindAutoFeederAction", {All<AutoFeeder>()}},
        {"FUEFindBalloonAction", {All<BallonChip>()}},
        {"FUEFindCannonAction", {All<ChipShooter>()}},
        {"FUEFindCoinAction", {All<CoinContent>()}},
        {"FUEFindColorBall", {All<ColorBall>()}},
        {"FUEFindColoredUmbrellaAction", {All<ColoredUmbrella>()}},
        {"FUEFindDragonRocketAction", {All<DragonRocket>()}},
        {"FUEFindEarthAction", {All<GroundComposite>()}},
        {"FUEFindExplodingBoxAction", {All<ExplodingBox>()}},
        {"FUEFindFireworkBoxAction", {All<FireworkBox>()}},
        {"FUEFindFlowerAction", {All<ColoredItem>()}},
        {"FUEFindFlowerbedAction", {All<Flowerbed>()}},
        {"FUEFindGeneratorAction", {All<SpecialSlotGenerationAbility>()}},
        {"FUEFindHeartDrop", {All<HeartDrop>()}},
        {"FUEFindHiddenAnimalAction",
         {All<Hideout>([](const Hideout& bush) { return bush.Level() == 2; }),
          All<Hideout>([](const Hideout& bush) { return bush.IsAnimalInside(); }), All<Hideout>()}},
        {"FUEFindIceMushroomAction", {All<IceMushroom>()}},
        {"FUEFindIceNutAction", {Covered<IceChestnutAbility>()}},
        {"FUEFindLawnmoverAction", {All<Lawnmower>()}},
        {"FUEFindLockAbilityAction", {Covered<LockAbility>()}},
        {"FUEFindPlateFruitsAction", {All<PlateFruits>()}},
        {"FUEFindPortalsAction",
         {AllSlots([](const Slot& slot) { return slot.Get(Layer::Portal) != nullptr; })}},
        {"FUEFindSantaHat", {All<SantaHat>()}},
        {"FUEFindSnowflake", {All<Snowflake>()}},
        {"FUEFindSoapBubble", {All<SoapBubbleAbility>()}},
        {"FUEFindSteelPlateAction", {Plates(2), Plates(1)}},
        {"FUEFindStoneAction", {All<Stone>()}},
        {"FUEFindToyBoxAction",
         {Boxes(ChipType::ToyBox, 2), Boxes(ChipType::ToyBox, 1), Boxes(ChipType::ToyBox, 0)}},
        {"FUEFindToyBoxBearAction",
         {Boxes(ChipType::ToyBoxBear, 2), Boxes(ChipType::ToyBoxBear, 1),
          Boxes(ChipType::ToyBoxBear, 0)}},
        {"FUEFindTransporterAction", {All<Transporter>()}},
        {"FUEFindWallAction", {AllSlots(HasWall)}},
        {"FUEFindWhaleKillerAction", {Whales(2), Whales(1)}},
        {"FUEFindYogurtAction", {AllSlots([](const Slot& slot) { return slot.honey; })}},
    };
    return all;
}

}  // namespace

// Null for a kind that is not in the table. "Coin" matches at the first form, as
// "FUEFindCoinAction"; "Snowflake" fails there and matches at the second, as "FUEFindSnowflake".
static const std::vector<Search>* SearchesFor(std::string_view kind) {
    for (const char* form : {"FUEFind{0}Action", "FUEFind{0}"}) {
        auto found = Searches().find(engine::Format(form, kind));
        if (found != Searches().end()) {
            return &found->second;
        }
    }
    return nullptr;
}

// Takes components of exactly this class, not of classes derived from it, and skips those that lie
// in no cell. A cell appears once for each match, so it can be listed twice.
static Slots FindOfClass(const engine::Type& type) {
    Slots found;
    FieldAssistant::Main().Object().EachBelow([&](const engine::SceneObject& object) {
        for (const auto& component : object.Components()) {
            Slot* slot = &component->GetType() == &type ? Touched::CellOf(*component) : nullptr;
            if (slot) {
                found.push_back(slot);
            }
        }
    });
    return found;
}

// Empty both for an unknown kind and for a known one that is not on the board; IsSought tells the
// two apart.
std::vector<Slot*> FindSought(std::string_view kind) {
    const std::vector<Search>* searches = SearchesFor(kind);
    if (!searches) {
        const engine::Type* type = engine::Type::Find(kind);
        return type ? FindOfClass(*type) : Slots();
    }
    for (const Search& search : *searches) {
        if (Slots found = search(); !found.empty()) {
            return found;
        }
    }
    // A kind from the table is not tried as a class name afterwards, even when all its searches
    // came back empty.
    return {};
}

// Says that the name is understood, not that anything was found. It has to accept the same names
// as FindSought.
bool IsSought(std::string_view kind) {
    return SearchesFor(kind) || engine::Type::Find(kind);
}

}  // namespace match3
