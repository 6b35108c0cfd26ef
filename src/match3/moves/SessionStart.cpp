/*
 * Gives a level its task logics and its chosen boosters. SetTaskLogics gathers the logics from the
 * steps and from live events, sorts them and registers them. SetBoosters fills two lists from the
 * player's choice: `boostersToPlace`, emptied when the pieces come onto the board or the level
 * ends, and `boostersToSpend`, emptied by the first move. ReplaceChipsToPowerups waits for the
 * board to rest before it places them, and GiveBack looks into the second list to learn whether a
 * booster was already paid for.
 */
#include <algorithm>
#include <array>

#include "engine/base/Random.h"
#include "game/Boosters.h"
#include "game/GameController.h"
#include "match3/board/Constants.h"
#include "match3/board/FieldAssistant.h"
#include "match3/board/Show.h"
#include "match3/board/Slot.h"
#include "match3/board/Utils.h"
#include "match3/events/Handlers.h"
#include "match3/levels/BoosterUse.h"
#include "match3/levels/LevelLogic.h"
#include "match3/moves/SessionAssistant.h"
#include "match3/pieces/Chip.h"

// What a level gets at its start: the rules by which it ends, and the boosters that the player has
// chosen for it.

namespace match3 {

// --- task logics

void SessionAssistant::DropTaskLogics() {
    EventManager::RemoveHandlers(taskLogic);
    taskLogic.clear();
    for (engine::Ref<engine::Component>& own : ownTaskLogic) {
        if (own) {
            own->Remove();
        }
    }
    ownTaskLogic.clear();
}

void SessionAssistant::SetTaskLogics() {
    DropTaskLogics();
    TaskLogicStep::RunAll(*this);
    OnSetTaskLogics(taskLogic);
    // Equal priorities keep the order in which they were added: A with 1, B with 0 and C with 1
    // become B, A, C.
    std::ranges::stable_sort(taskLogic, {}, &ICoreTaskLogic::Prior);
    EventManager::AddHandlers(taskLogic);
}

void SessionAssistant::ReplaceStandardTaskLogic(const engine::Type& type) {
    // Finds the first own logic that `type` is or derives from. It must leave the EventManager and
    // `taskLogic` before its component is removed, or both would keep a dead pointer. When none
    // fits, the new one is simply added.
    auto usual = std::ranges::find_if(
        ownTaskLogic, [&type](const auto& one) { return one && type.Is(one->GetType()); });
    if (usual != ownTaskLogic.end()) {
        auto* logic = dynamic_cast<ICoreTaskLogic*>(usual->Get());
        EventManager::RemoveHandler(logic);
        std::erase(taskLogic, logic);
        (*usual)->Remove();
        ownTaskLogic.erase(usual);
    }
    engine::Component& own = Object().Add(type);
    ownTaskLogic.emplace_back(&own);
    // Put at the end without a new sort, whatever its priority. The type has to derive from
    // ICoreTaskLogic, as the cast gives null otherwise.
    taskLogic.push_back(dynamic_cast<ICoreTaskLogic*>(&own));
    EventManager::AddHandler(taskLogic.back());
}

// --- boosters

static void PlaceRocket(Slot& slot) {
    FieldAssistant::Main().GetNewSwapRocket(slot);
}
static void PlaceRainbow(Slot& slot) {
    FieldAssistant::Main().GetNewRainbow(slot);
}
static void PlaceBomb(Slot& slot) {
    constexpr int Radius = 2;
    FieldAssistant::Main().GetNewBombByRadius(slot, Radius);
}

struct ChosenBooster {
    core::BoosterType type;
    std::vector<void (*)(Slot&)> pieces;
};

static const std::array<ChosenBooster, 3>& ChosenBoosters() {
    static const std::array<ChosenBooster, 3> all{
        {{core::BoosterType::TwoBombs, {PlaceRocket, PlaceRocket}},
         {core::BoosterType::Lightning, {PlaceRainbow}},
         {core::BoosterType::DynamiteAndLightning, {PlaceRainbow, PlaceBomb}}}};
    return all;
}

// They are paid for with the first move: who leaves before it keeps them.
void SessionAssistant::SetBoosters() {
    for (core::BoosterType type : std::exchange(boostersToPlace, {})) {
        Show::Booster(type, Show::Waits::No);  // of a level that was never ended
    }
    if (game::GameController::IsProgressLoaded()) {
        const game::Boosters& boosters = *game::Boosters::Instance();
        for (const ChosenBooster& booster : ChosenBoosters()) {
            if (boosters.IsBoosterSelected(booster.type)) {
                boostersToPlace.push_back(booster.type);
                Show::Booster(booster.type, Show::Waits::Yes);
            }
        }
    }
    boostersToSpend = boostersToPlace;
    logic->OnFirstMoveMaked.Add(this, &SessionAssistant::SpendBoosters);
    ReplaceChipsToPowerups().Start();
}

void SessionAssistant::SpendBoosters() {
    for (core::BoosterType type : std::exchange(boostersToSpend, {})) {
        match3::UseBooster(type, nullptr);
        game::Boosters::Instance()->DeselectBooster(type);
    }
}

// There was no room for it.
void SessionAssistant::GiveBack(core::BoosterType type) {
    game::Boosters& boosters = *game::Boosters::Instance();
    // Still in the list means that the first move has not been made and nothing was paid, so
    // nothing is returned. Gone from it means spent: one is added back, unless an unlimited one is
    // active.
    bool isSpent = std::erase(boostersToSpend, type) == 0;
    if (isSpent && !boosters.IsActiveUnlimitedBooster(type)) {
        boosters.AddBooster(type, 1);
    }
}

// A level may want some moves to be made first.
engine::Routine SessionAssistant::WaitForStep() {
    const settings::LevelBalance* balance = Level().Balance();
    // With 20 moves and a step of 3 the wait ends at 17 left. With a step of 0, or without a
    // balance, it ends at once.
    const int movesAtLast = MovesCount() - (balance ? balance->boosterStep : 0);
    co_await engine::Until([movesAtLast] { return MovesCount() <= movesAtLast; });
}

engine::Routine SessionAssistant::ReplaceChipsToPowerups() {
    constexpr float SecondsWithoutTutorial = 0.8f;
    co_await WaitForStep();
    co_await engine::Until(&SessionAssistant::IsFieldShown);
    co_await Utils::WaitFor([] { return !Show::IsTeaching(); }, SecondsWithoutTutorial);
    // Asked last, because the board may have begun to move again during the waits above.
    co_await engine::Until(&SessionAssistant::CanIFinish);
    // Held until the routine ends, also while the task logics add their boosters: no gravity and
    // no end of the level in between.
    BusyHold busy = matching.Take("boosters for the level");
    if (!boostersToPlace.empty()) {
        PlaceBoosters();
    }
    co_await EventManager::GetSequence<ICoreTaskLogic>(
        [](ICoreTaskLogic& logic) { return logic.SetExtraBoosters(); });
}

// Any plain piece that no goal needs.
static bool MayGiveWay(const Slot& slot) {
    const Chip* chip = slot.GetChip();
    const LevelLogic& logic = *SessionAssistant::Logic();
    // Goes first, since it is false for an empty cell and so guards the uses of `chip` after it.
    return SessionAssistant::CanReplaceChip(slot, Pieces::PlainOnly) &&
           chip->powerup == Chip::PowerupType::None && chip->bonus == Chip::BonusType::None &&
           logic.CanReplaceItem(chip->id) && !logic.CollectionItem(chip->id);
}

void SessionAssistant::PlaceBoosters() {
    std::vector<Slot*> free;
    FieldAssistant::Main().GetSlots([](Slot& slot) { return MayGiveWay(slot); }, free);
    OnSetBoughtBoosters();
    for (const ChosenBooster& booster : ChosenBoosters()) {
        if (std::erase(boostersToPlace, booster.type) == 0) {
            continue;
        }
        Show::Booster(booster.type, Show::Waits::No);
        // Checked for the whole booster before its first piece: with 1 free cell TwoBombs goes
        // back, while Lightning can still be placed.
        if (free.size() < booster.pieces.size()) {
            GiveBack(booster.type);
            continue;
        }
        for (auto place : booster.pieces) {
            int index = engine::Random::Rules().Range(0, static_cast<int>(free.size()));
            Slot& slot = *free[index];
            free.erase(free.begin() + index);
            Show::Sound(Constants::BOMB_CREATE_SOUND);
            Show::Effect(Constants::BOMB_APPEAR_EFFECT, slot.Object().WorldPosition());
            slot.GetChip()->HideChip();
            place(slot);
        }
    }
}

}  // namespace match3
