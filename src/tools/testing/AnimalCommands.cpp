#include <set>

#include "engine/script/Script.h"
#include "journal/areas/JournalController.h"
#include "journal/training/TrainingController.h"
#include "story/quests/QuestSystem.h"

namespace tools {

using engine::Script;

// Those that no other quest of their area leads to.
static void OpenFirstQuests(story::AnimalAreaPack& area) {
    std::set<std::string> later;
    for (auto& [id, quest] : area.Quests) {
        later.insert(quest->QuestsOnFinish.begin(), quest->QuestsOnFinish.end());
    }
    for (auto& [id, quest] : area.Quests) {
        if (!later.contains(id) && !quest->IsComplete()) {
            quest->Status = story::Quest::State::Available;
        }
    }
}

static void InviteAnimals(Script&, Script::Words) {
    journal::JournalController::Instance()->ApplyAreaProgress({"red-pandas", "giraffes"});
    for (auto& [id, area] : story::QuestSystem::Instance()->AnimalAreaPacks) {
        OpenFirstQuests(*area);
    }
    journal::TrainingController& training = *journal::TrainingController::Instance();
    training.isAvailable = training.isTrainingFUEWatched = true;
}

// "train_stamp 1/3, train_bell 4/4 finished"
static std::string Trainings() {
    std::string all;
    for (const journal::TrainingItem* item :
         journal::TrainingController::Instance()->GetTrainingItems()) {
        const park::UpgradableItem& steps = item->upgrade.upgrade;
        all += engine::Format("{0}{1} {2}/{3}{4}", all.empty() ? "" : ", ", item->key,
                              steps.currentProgress, steps.progress,
                              item->Finished() ? " finished" : "");
    }
    return all;
}

static const engine::ScriptValue trainingValues[] = {{"trainings", Trainings}};

static const engine::ScriptCommand animalCommands[] = {
    {"animals", "two areas are open and the animals learn, before the story is so far",
     InviteAnimals},
};

}  // namespace tools
