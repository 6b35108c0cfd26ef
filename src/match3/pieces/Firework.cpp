/*
 * Plays the firework's end: it lights up, counts for the goals, sends rockets to chosen cells and
 * leaves the board after the last hit. DestroyChip() lets this start once, and
 * DestroyChipFunction() then leads: it asks ChooseTargets() for cells and starts a Rocket()
 * routine for each, which hits its cell when the flight is over. ChooseTargets() gets its
 * candidates from CellsFor(), goal by goal, and fills up with other cells when the goals offer too
 * few.
 */
#include "match3/pieces/Firework.h"

#include <algorithm>

#include "engine/base/Format.h"
#include "engine/base/Random.h"
#include "match3/board/BoardArt.h"
#include "match3/board/Constants.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/covers/Flowerbed.h"
#include "match3/covers/Gnome.h"
#include "match3/events/Handlers.h"
#include "match3/goals/CollectLevelLogic.h"
#include "match3/levels/chipsets/ChipSet.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/moves/Flight.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/KnownPiece.h"
#include "match3/pieces/SpriteResources.h"

namespace match3 {

FIELDS(Firework)

constexpr auto FireworkInLevels = static_cast<ChipType>(GsChipType::Firework);
// Boards hold the number of GsChipType::Firework, which the letter below writes too, while
// Collect() counts the piece as ChipType::Firework.
static const KnownPiece firework({.name = "Firework",
                                  .inCells = {FireworkInLevels},
                                  .drawn = {FireworkInLevels}});
static const PieceLetter fireworkLetter(
    "F", "Firework", "firework",
    [](CellData& cell, int colour) {
        cell.id = static_cast<int>(GsChipType::Firework);
        cell.cornColor = colour;
    },
    [](const Chip& chip) { return chip.id; });

void Firework::Initialize(const CellData* cell) {
    // The id is the fruit's colour, not the kind of piece, so matching and the choice of picture
    // both go by it.
    id = cell ? cell->cornColor : ChipSet::GetRandomSimpleChipId();
    BoardArt::Show(*this, SpriteListResource::Get("Fireworks", id));
    BoardChanges::Note();
}

void Firework::DestroyChip(Notify) {
    // The marks are set before the routine starts, so a second hit during its waits fails this
    // test and launches no more rockets.
    if (!Has(LockDestroy | Matching) && !IsDestroing()) {
        Set(Matching);
        SetDestroing();
        DestroyChipFunction().Start();
    }
}

// It stays until its last rocket has hit.
engine::Routine Firework::DestroyChipFunction() {
    constexpr float SoundDelay = 0.1f, SecondsToLight = 0.5f, Speed = 10;
    // Held until the routine ends, so the board counts as matching through the whole flight.
    BusyHold busy = SessionAssistant::matching.Take("firework");
    const engine::Vec3 place = Object().WorldPosition();
    EventManager::Notify(&IJellyEventHandler::OnChipDestroy, GetSlot());
    Show::Clip(*this, "RainbowDefeat");
    Show::Effect(Constants::FIREWORK_CRUSH_EFFECT, place);
    Show::Sound(Constants::BombCrushSounds[1], SoundDelay);
    co_await engine::Seconds(SecondsToLight);
    SessionAssistant::Collect(ChipType::Firework, *this,
                              engine::Format("FireworkCollectEffect_{0}", id));
    BoardArt::SetVisible(*this, false);
    float longest = 0;
    // The cells are chosen after the wait for the light, by what the board holds at that moment.
    for (engine::Ref<Slot>& target : ChooseTargets()) {
        const engine::Vec3 goal = target->Object().WorldPosition();
        const float seconds = Flight::Seconds(place, goal, Speed);
        Show::Fly(Constants::ROCKET_EFFECT, place, goal, seconds);
        // The sound starts a little before the hit: at 0.7 s for a flight of 0.8 s, and at once
        // for one shorter than 0.1 s.
        Show::Sound(Constants::BombCrushSounds[0], std::max(seconds - SoundDelay, 0.f));
        Rocket(target, seconds).Start();
        longest = std::max(longest, seconds);
    }
    // The rockets fly side by side, so the longest flight counts: with 0.3, 0.5 and 0.8 s it waits
    // 0.8 s. The step after it gives the last Rocket(), which waits just as long, time to hit
    // before the chip goes.
    co_await engine::Seconds(longest);
    co_await engine::NextStep();
    HideChip();
}

engine::Routine Firework::Rocket(engine::Ref<Slot> target, float seconds) {
    co_await engine::Seconds(seconds);
    // The cell may be gone by the time the rocket arrives.
    if (target) {
        target->ProcessExplode({});
    }
}

// --- where they fly

static Slot* TakeAny(std::vector<Slot*>& slots, int upTo) {
    // The list must not be empty. The chosen slot is taken out of it, so the caller can go on
    // using the rest.
    const int index = engine::Random::Rules().Range(0, std::max(upTo, 1));
    Slot* slot = slots[index];
    slots.erase(slots.begin() + index);
    return slot;
}

static bool HidesPhoto(const Slot& slot) {
    return slot.Get(Layer::Jelly) && slot.GetChip() &&
           std::ranges::any_of(
               FieldAssistant::Main().GetCachedItems<Gnome>(),
               [&](const Gnome* photo) { return photo->CellInObject(slot.x, slot.y); });
}

static bool GivesFruit(const Slot& slot, int colour) {
    const auto* bed = dynamic_cast<const Flowerbed*>(slot.Get(Layer::Block));
    return bed && bed->id == colour;
}

// What a goal still needs.
static std::vector<Slot*> CellsFor(const CollectingTask& goal) {
    std::vector<Slot*> slots;
    // A photo is uncovered by clearing jelly, so its cells are those with jelly and a chip over a
    // Gnome.
    if (goal.TargetId == static_cast<int>(ChipType::PhotoPart)) {
        FieldAssistant::Main().GetSlots(HidesPhoto, slots);
        return slots;
    }
    const bool isColour = goal.TargetId >= 0 && goal.TargetId <= static_cast<int>(ChipType::Nut);
    if (isColour && !goal.Complete()) {
        FieldAssistant::Main().GetSlots(
            [&](const Slot& slot) { return GivesFruit(slot, goal.TargetId); }, slots);
        // Chips of the colour join the flowerbeds in the same list. Other fireworks carry a colour
        // as id too and are left out by their chipType.
        FieldAssistant::Main().GetSlots(
            [&](const Slot& slot) {
                const Chip* chip = slot.GetChip();
                return chip && chip->id == goal.TargetId && chip->chipType != "Firework" &&
                       chip->chipType != "Empty";
            },
            slots);
    }
    return slots;
}

// One for each goal, then of all that is left for them, then any.
Firework::Cells Firework::ChooseTargets() {
    constexpr std::size_t Rockets = 3;
    Cells targets;
    std::vector<Slot*> left;
    std::vector<int> seen;
    if (auto* level = dynamic_cast<CollectLevelLogic*>(SessionAssistant::Logic())) {
        for (const engine::Ref<CollectingTask>& goal : level->TaskList()) {
            std::vector<Slot*> slots = CellsFor(*goal);
            // Two goals with the same TargetId get one rocket between them. A goal without cells
            // isn't marked as seen.
            if (!slots.empty() && std::ranges::count(seen, goal->TargetId) == 0) {
                seen.push_back(goal->TargetId);
                targets.emplace_back(TakeAny(slots, static_cast<int>(slots.size()) - 1));
                left.insert(left.end(), slots.begin(), slots.end());
            }
        }
    }
    // Three is what the list is filled up to, not a limit on the goals: four different goals with
    // cells give four rockets. With two goals of 5 and 3 cells, two are taken, 6 are left over,
    // and the third rocket goes to one of those.
    while (targets.size() < Rockets && !left.empty()) {
        targets.emplace_back(TakeAny(left, static_cast<int>(left.size())));
    }
    // The firework's own chip is already being destroyed, so its cell doesn't count unless a block
    // is on it.
    auto isFree = [&](const Slot& slot) {
        const bool holdsSomething =
            slot.HasBlock() || (slot.GetChip() && !slot.GetChip()->IsDestroing());
        return holdsSomething && std::ranges::count(targets, &slot, &engine::Ref<Slot>::Get) == 0;
    };
    while (targets.size() < Rockets) {
        Slot* slot = FieldAssistant::Main().GetRandomSlot([](Slot&) { return true; }, isFree);
        // With no free cell left, fewer rockets fly.
        if (!slot) {
            break;
        }
        targets.emplace_back(slot);
    }
    return targets;
}

}  // namespace match3
