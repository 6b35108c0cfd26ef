/*
 * Turns a word from a tutorial into the cells of the board to point at. FindSought looks the word
 * up in a fixed table of searches and tries them in order until one yields a cell; a word without
 * an entry there is taken for the name of an engine type, and the scene below the board is walked
 * for components of that type. The searches keep only their conditions and ask
 * FieldAssistant::Main() anew whenever they run, so one table serves as the board changes.
 * IsSought asks the same two sources without looking at the board.
 */
#include "levelscreen/lessons/Sought.h"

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

namespace levelscreen {

using match3::ChipType;
using match3::FieldAssistant;
using match3::Slot;

namespace {

using Slots = std::vector<Slot*>;
using Search = std::function<Slots()>;

// Where something lies; null while it is carried or buried.
template <class T>
Slot* CellOf(const T& item) {
    return match3::Touched::CellOf(item);
}
// Coins have the cell of the parent that holds them, and none without a parent. Being no template,
// this overload wins over the one above when All asks for the cell of a CoinContent.
Slot* CellOf(const match3::CoinContent& coins) {
    return coins.GetParent() ? coins.GetParent()->GetSlot() : nullptr;
}

// In the order in which they came to the board.
template <class T>
Search All(std::function<bool(const T&)> fits = nullptr) {
    // The condition moves into the search, which outlives this call: the table keeps it.
    return [fits = std::move(fits)] {
        Slots found;
        for (const T* item : FieldAssistant::Main().GetCachedItems<T>()) {
            Slot* slot = CellOf(*item);
            // The cell is tested first, so the condition is asked only about items that lie in
            // one. Without a condition all of those count. Two items in the same cell add it
            // twice.
            if (slot && (!fits || fits(*item))) {
                found.push_back(slot);
            }
        }
        return found;
    };
}

Search AllSlots(std::function<bool(const Slot&)> fits) {
    return [fits = std::move(fits)] {
        Slots found;
        FieldAssistant::Main().GetSlots([&](Slot& slot) { return fits(slot); }, found);
        return found;
    };
}

template <class Cover>
Search Covered() {
    // Goes by the chip in the cell, not by the cached items as All does; a cell without a chip is
    // passed over before its ability is asked for.
    return AllSlots(
        [](const Slot& slot) { return slot.GetChip() && slot.GetChip()->GetAbility<Cover>(); });
}

// Health must match exactly, so the table lists 4, 3, 2 and 1 in turn. With statues at 3, 3 and 2,
// Statues(4) finds nothing and Statues(3) gives two cells; the one at 2 is left out.
Search Statues(int health) {
    return All<match3::StatueChip>(
        [=](const match3::StatueChip& statue) { return statue.GetHP() == health; });
}

// Both kinds of toy box share one class, so the id has to tell them apart. The power is a lower
// bound: with boxes at 0 and 1, the search for 2 is empty and the search for 1 gives only the
// second box.
Search Boxes(ChipType id, int leastPower) {
    return All<match3::ToyBox>([=](const match3::ToyBox& box) {
        return box.id == static_cast<int>(id) && box.PowerLevel() >= leastPower;
    });
}

// A lower bound too: a plate of level 3 is already found by Plates(2), while one of level 0 is
// missed even by the table's last search, Plates(1).
Search Plates(int leastLevel) {
    return All<match3::SteelPlate>(
        [=](const match3::SteelPlate& plate) { return plate.level >= leastLevel; });
}

// Whales of stage 2 or more hide those of stage 1, which are found only when no further one lies
// on the board.
Search Whales(int leastStage) {
    return All<match3::WaterNomadChip>(
        [=](const match3::WaterNomadChip& whale) { return whale.GetStage() >= leastStage; });
}

using Hideout = match3::HiddenAnimalBlockChip;

// One wall on any straight side is enough.
bool HasWall(const Slot& slot) {
    return std::ranges::any_of(match3::Utils::straightSides,
                               [&](match3::Side side) { return slot.HasWall(side); });
}

// The first search that finds something counts.
const std::map<std::string, std::vector<Search>>& Searches() {
    // Built at the first call and constant from then on, so pointers into it stay valid. Within an
    // entry the order is the preference: the strictest search comes first, the most lenient last.
    // The keys end in Action or not, and SearchesFor has to try both.
    static const std::map<std::string, std::vector<Search>> all{
        {"FUEFindAddMoveAction", {All<match3::CapChip>()}},
        {"FUEFindAnimalStatueAction", {Statues(4), Statues(3), Statues(2), Statues(1)}},
        {"FUEFindAutoFeederAction", {All<match3::AutoFeeder>()}},
        {"FUEFindBalloonAction", {All<match3::BallonChip>()}},
        {"FUEFindCannonAction", {All<match3::ChipShooter>()}},
        {"FUEFindCoinAction", {All<match3::CoinContent>()}},
        {"FUEFindColorBall", {All<match3::ColorBall>()}},
        {"FUEFindColoredUmbrellaAction", {All<match3::ColoredUmbrella>()}},
        {"FUEFindDragonRocketAction", {All<match3::DragonRocket>()}},
        {"FUEFindEarthAction", {All<match3::GroundComposite>()}},
        {"FUEFindExplodingBoxAction", {All<match3::ExplodingBox>()}},
        {"FUEFindFireworkBoxAction", {All<match3::FireworkBox>()}},
        {"FUEFindFlowerAction", {All<match3::ColoredItem>()}},
        {"FUEFindFlowerbedAction", {All<match3::Flowerbed>()}},
        {"FUEFindGeneratorAction", {All<match3::SpecialSlotGenerationAbility>()}},
        {"FUEFindHeartDrop", {All<match3::HeartDrop>()}},
        // None that would give away who hides in it, as long as there is another.
        {"FUEFindHiddenAnimalAction",
         {All<Hideout>(
              [](const Hideout& one) { return one.Level() == 2 && !one.IsAnimalInside(); }),
          All<Hideout>([](const Hideout& one) { return one.IsOpen() && one.IsAnimalInside(); }),
          All<Hideout>([](const Hideout& one) { return !one.IsAnimalInside(); }), All<Hideout>()}},
        {"FUEFindIceMushroomAction", {All<match3::IceMushroom>()}},
        {"FUEFindIceNutAction", {Covered<match3::IceChestnutAbility>()}},
        {"FUEFindLawnmoverAction", {All<match3::Lawnmower>()}},
        {"FUEFindLockAbilityAction", {Covered<match3::LockAbility>()}},
        {"FUEFindPlateFruitsAction", {All<match3::PlateFruits>()}},
        {"FUEFindPortalsAction",
         {AllSlots([](const Slot& slot) { return slot.Get(match3::Layer::Portal) != nullptr; })}},
        {"FUEFindSantaHat", {All<match3::SantaHat>()}},
        {"FUEFindSnowflake", {All<match3::Snowflake>()}},
        {"FUEFindSoapBubble", {All<match3::SoapBubbleAbility>()}},
        {"FUEFindSteelPlateAction", {Plates(2), Plates(1)}},
        {"FUEFindStoneAction", {All<match3::Stone>()}},
        {"FUEFindToyBoxAction",
         {Boxes(ChipType::ToyBox, 2), Boxes(ChipType::ToyBox, 1), Boxes(ChipType::ToyBox, 0)}},
        {"FUEFindToyBoxBearAction",
         {Boxes(ChipType::ToyBoxBear, 2), Boxes(ChipType::ToyBoxBear, 1),
          Boxes(ChipType::ToyBoxBear, 0)}},
        {"FUEFindTransporterAction", {All<match3::Transporter>()}},
        {"FUEFindWallAction", {AllSlots(HasWall)}},
        {"FUEFindWhaleKillerAction", {Whales(2), Whales(1)}},
        {"FUEFindYogurtAction", {AllSlots([](const Slot& slot) { return slot.honey; })}},
    };
    return all;
}

}  // namespace

// "Wall" is found at once as FUEFindWallAction; "Snowflake" fails as FUEFindSnowflakeAction and is
// found as FUEFindSnowflake. Letter case counts. Null means that the table has no such word, not
// that the board has no such thing.
static const std::vector<Search>* SearchesFor(std::string_view kind) {
    for (const char* form : {"FUEFind{0}Action", "FUEFind{0}"}) {
        auto found = Searches().find(engine::Format(form, kind));
        if (found != Searches().end()) {
            return &found->second;
        }
    }
    return nullptr;
}

// For words that the table lacks. Types are compared by address, so only components with this very
// type count.
static Slots FindOfClass(const engine::Type& type) {
    Slots found;
    FieldAssistant::Main().Object().EachBelow([&](const engine::SceneObject& object) {
        for (const auto& component : object.Components()) {
            // Only a component of the right type is asked for its cell; one that lies in none is
            // dropped below.
            Slot* slot =
                &component->GetType() == &type ? match3::Touched::CellOf(*component) : nullptr;
            if (slot) {
                found.push_back(slot);
            }
        }
    });
    return found;
}

std::vector<Slot*> FindSought(std::string_view kind) {
    const std::vector<Search>* searches = SearchesFor(kind);
    if (!searches) {
        const engine::Type* type = engine::Type::Find(kind);
        // An unknown name gives the same empty list as a known class with nothing on the board;
        // IsSought tells the two apart.
        return type ? FindOfClass(*type) : Slots();
    }
    // A word from the table never falls back to the search by class, even if all its searches come
    // back empty.
    for (const Search& search : *searches) {
        // Stopping here keeps the results of later, more lenient searches from mixing with the
        // better ones.
        if (Slots found = search(); !found.empty()) {
            return found;
        }
    }
    return {};
}

// True promises no cell: FindSought may still come back empty.
bool IsSought(std::string_view kind) {
    return SearchesFor(kind) || engine::Type::Find(kind);
}

}  // namespace levelscreen
