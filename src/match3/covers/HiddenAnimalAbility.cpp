/*
 * Puts an animal as an ability onto a stump piece, shows it once the stump is open, and lets it
 * run to other stumps after a move. PlaceAnimal adds it from the level data; from then on the
 * stump's events drive it, OnAttack to show it and OnRemove to collect it. Run asks
 * HiddenAnimalPathFinder for a way and carries the ability along with MoveTo, so Block() changes
 * while the routine is under way. The three animal classes supply the goal that Collect reports.
 */
#include "match3/covers/HiddenAnimalAbility.h"

#include "engine/base/FindIn.h"
#include "match3/board/BoardArt.h"
#include "match3/board/Constants.h"
#include "match3/board/ContentAssistant.h"
#include "match3/board/CreationStep.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/covers/HiddenAnimalPathFinder.h"
#include "match3/levels/files/BoardLetters.h"
#include "match3/moves/AfterMove.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/HiddenAnimalBlockChip.h"

namespace match3 {

FIELDS(HiddenAnimalAbility, speed, step)
FIELDS(HiddenAnimalFoxAbility)
FIELDS(HiddenAnimalNYFoxAbility)
FIELDS(HiddenAnimalRacoonAbility)

// --- how they come to the board

namespace {

struct Kind {
    ChipType animal;
    std::string_view name;
    const engine::Type& (*type)();
};
// The order is part of the level format: the number in a level is the index plus one, so the
// raccoon at index 1 is written as 2. Moving an entry would change what existing levels mean.
const Kind kinds[]{
    {ChipType::HiddenAnimalFox, Constants::HIDDEN_ANIMAL_FOX_ABILITY,
     HiddenAnimalFoxAbility::StaticType},
    {ChipType::HiddenAnimalRacoon, Constants::HIDDEN_ANIMAL_RACOON_ABILITY,
     HiddenAnimalRacoonAbility::StaticType},
    {ChipType::HiddenAnimalNYFox, Constants::HIDDEN_ANIMAL_NY_FOX_ABILITY,
     HiddenAnimalNYFoxAbility::StaticType},
};

int Describe(const Slot& slot) {
    const Chip* chip = slot.GetChip();
    auto* animal = chip ? chip->GetAbilityWithDerived<HiddenAnimalAbility>() : nullptr;
    for (int i = 0; animal && i < static_cast<int>(std::size(kinds)); ++i) {
        // Compares the type objects by address, so only the exact class matches and not one
        // derived from it.
        if (&animal->GetType() == &kinds[i].type()) {
            return i + 1;
        }
    }
    return 0;
}

const LayerSign sign(
    ']', "in the stump sits 1 a fox, 2 a raccoon, 3 a fox in winter",
    [](CellData& cell, int kind) {
        // 0 and numbers past the table leave the cell as it was.
        if (kind >= 1 && kind <= static_cast<int>(std::size(kinds))) {
            cell.hA.animalInside = true;
            cell.hA.animalId = static_cast<int>(kinds[kind - 1].animal);
        }
    },
    [](const CellData& cell) {
        auto* kind = engine::FindIn(kinds, static_cast<ChipType>(cell.hA.animalId), &Kind::animal);
        return kind ? static_cast<int>(kind - kinds) + 1 : 0;
    },
    Describe);

void PlaceAnimal(Slot& slot, const CellData& cell) {
    for (const Kind& kind : kinds) {
        // Only stumps are accepted, because Block() later casts the piece without a check.
        if (!cell.hA.animalInside || cell.hA.animalId != static_cast<int>(kind.animal) ||
            !dynamic_cast<HiddenAnimalBlockChip*>(slot.GetChip())) {
            continue;
        }
        if (auto* animal = ContentAssistant::GetItem<HiddenAnimalAbility>(kind.name)) {
            slot.GetChip()->AddAbility(*animal);
            // Appear asks the stump whether it is open, so the ability must be on its piece first.
            animal->Appear();
        }
    }
}
const CreationStep generateHiddenAnimals(Creation::GenerateHiddenAnimals, PlaceAnimal);

}  // namespace

void HiddenAnimalAbility::WhenCreated() {
    Ability::WhenCreated();
    EventManager::AddHandler(this);
    // Registered once for all moves; Run itself decides each time whether there is anything to do.
    AfterMove::Always(*this, Turn::Walkers, Moves::Together, &HiddenAnimalAbility::Run);
}

// --- in its stump

HiddenAnimalBlockChip* HiddenAnimalAbility::Block() const {
    // The cast holds as long as the ability sits only on stumps, which PlaceAnimal and MoveTo see
    // to. On no piece at all it gives null, and Run checks for that.
    return static_cast<HiddenAnimalBlockChip*>(GetChip());
}

void HiddenAnimalAbility::Appear() {
    const bool isSeen = Block()->IsOpen();
    BoardArt::SetVisible(*this, isSeen);
    if (isSeen) {
        Show::Clip(*this, "appear");
        Show::Clip(*this, "Idle", Show::When::Next);
    }
}

bool HiddenAnimalAbility::OnClick(IHandlerVisitor&) {
    if (Block()->IsOpen()) {
        Show::Sound("Animal_Voice");
        Show::Clip(*this, "action");
        Show::Clip(*this, "Idle", Show::When::Next);
    }
    return false;
}

void HiddenAnimalAbility::OnAttack(HiddenAnimalBlockChip& block) {
    // The event can be about another stump, so each animal answers only for its own.
    if (&block == Block() && block.IsOpen()) {
        Appear();
    }
}

void HiddenAnimalAbility::OnRemove(HiddenAnimalBlockChip& block) {
    if (&block == Block()) {
        Collect();
    }
}

void HiddenAnimalAbility::Collect() {
    Show::Sound("Animal_Voice");
    const Goal goal = GetGoal();
    SessionAssistant::Collect(goal.id, *this, goal.flight);
    Vanish();
}

// --- to another one

engine::Routine HiddenAnimalAbility::Run() {
    if (!Block() || !Block()->IsOpen()) {
        co_return;
    }
    const std::vector<engine::Ref<Slot>> way =
        HiddenAnimalPathFinder::FindPath(*Block()->GetSlot(), step);
    // The first cell is its own stump, so a way of one cell leads nowhere.
    if (way.size() < 2) {
        co_return;
    }
    co_await engine::Seconds(Show::Clip(*this, "hide"));
    BoardArt::SetVisible(*this, false);
    for (std::size_t i = 1; i < way.size(); ++i) {
        co_await engine::Seconds(Board::slotOffset / speed);
        auto* block = dynamic_cast<HiddenAnimalBlockChip*>(way[i]->GetChip());
        // Checked anew at each cell, because the way was found before the pauses and other animals
        // may have moved since. After a break it stays in the last stump it reached.
        if (!block || block->IsAnimalInside()) {
            break;  // another one was quicker
        }
        MoveTo(*block);
    }
    // Shows it only if the stump where it ended is open; in a closed one it stays hidden.
    Appear();
}

void HiddenAnimalAbility::MoveTo(HiddenAnimalBlockChip& block) {
    // It leaves the old stump before it joins the new one, so the two never hold it at once. From
    // here on Block() gives the new one.
    GetRoot()->RemoveAbility(*this);
    block.AddAbility(*this);
    Object().SetPosition({});
    block.Shake();
    Show::Sound("Animal_Walk");
}

// --- three animals

HiddenAnimalAbility::Goal HiddenAnimalFoxAbility::GetGoal() const {
    return {ChipType::HiddenAnimalFox, Constants::HIDDEN_ANIMAL_FOX_COLLECT_EFFECT};
}
HiddenAnimalAbility::Goal HiddenAnimalNYFoxAbility::GetGoal() const {
    return {ChipType::HiddenAnimalNYFox, Constants::HIDDEN_ANIMAL_NY_FOX_COLLECT_EFFECT};
}
HiddenAnimalAbility::Goal HiddenAnimalRacoonAbility::GetGoal() const {
    return {ChipType::HiddenAnimalRacoon, Constants::HIDDEN_ANIMAL_RACOON_COLLECT_EFFECT};
}

}  // namespace match3
