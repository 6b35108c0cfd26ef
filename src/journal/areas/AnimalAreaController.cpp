/*
 * Holds one AnimalAreaData for each pack of animal quests, under the pack's key, and takes coins
 * from it without letting the count fall below zero. A start step makes the controller and fills
 * it from the QuestSystem, which has to exist by then.
 */
#include "journal/areas/AnimalAreaController.h"

#include <stdexcept>

#include "game/GameSteps.h"
#include "story/quests/QuestSystem.h"

namespace journal {

FIELDS(AnimalAreaController)

static const game::StartStep createAreas(game::GameStart::CreateAnimalAreas, [](game::Start) {
    AnimalAreaController::CreateInstance(true).LoadFromQuestSystem(*story::QuestSystem::Instance());
});

void AnimalAreaController::LoadFromQuestSystem(story::QuestSystem& quests) {
    // The entries are made anew, so their coins begin at 0 again.
    animalAreas.Clear();
    for (auto& [key, pack] : quests.AnimalAreaPacks) {
        AnimalAreaData& data = animalAreas.Add(key, {});
        data.key = key;
        // Only borrowed: the quest system keeps the pack.
        data.questPack = pack.get();
    }
}

bool AnimalAreaController::TryGetData(const std::string& key, engine::Ref<AnimalAreaData>& data) {
    // Written in either case: an unknown key leaves null in data.
    data = GetData(key);
    return data != nullptr;
}

bool AnimalAreaController::TrySubstractStarsFromArea(int amount, const std::string& areaKey) {
    // A negative amount would pass the check in TrySubstractCoins() and add coins.
    if (amount < 0) {
        throw std::invalid_argument("stars to substract must be greater or equal than zero");
    }
    AnimalAreaData* data = GetData(areaKey);
    if (!data) {
        throw std::invalid_argument("AnimalAreaData not found");
    }
    return data->TrySubstractCoins(amount);
}

bool AnimalAreaData::TrySubstractCoins(int amount) {
    // All or nothing: of 3 coins, 5 can't be taken and 3 remain, while taking 3 leaves 0.
    if (currentCoins < amount) {
        return false;
    }
    currentCoins -= amount;
    return true;
}

}  // namespace journal
