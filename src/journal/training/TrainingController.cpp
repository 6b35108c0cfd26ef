#include "journal/training/TrainingController.h"

#include <algorithm>

#include "core/util/Settings.h"
#include "engine/base/Text.h"
#include "game/GameSteps.h"
#include "game/save/ProgressData.h"
#include "game/save/SavePart.h"
#include "levelscreen/tasks/StandardTaskLogic.h"
#include "match3/levels/choice/LevelLoadController.h"
#include "settings/levels/AdditionalMatch3Data.h"
#include "story/quests/QuestSystem.h"

namespace journal {

using match3::LevelLoadController;
using park::Status;

FIELDS(TrainingSettings, isOn, questIDToUnlockTraining, trainingFUEName, useDifferentGroups,
       trainings)
FIELDS(TrainingController)

static const game::StartStep createTraining(game::GameStart::CreateTraining, [](game::Start why) {
    TrainingController& training = TrainingController::CreateInstance(true);
    if (why != game::Start::NewScene) {
        training.BeginAnew();
    }
});

// The save may have been written before the last level counted here.
static const game::StartStep countProgress(game::GameStart::RepairSave, [](game::Start) {
    TrainingController::Instance()->CountProgress();
});

void TrainingController::Init() {
    levelscreen::StandardTaskLogic::OnLevelWon.Add(
        this, &TrainingController::TryIncreaseCurrentTrainingItemProgress);
}

void TrainingController::BeginAnew() {
    isAvailable = false;
    isTrainingFUEWatched = false;
    trainingItems.clear();
    InitSettings();
    InitItems();
}

void TrainingController::InitSettings() {
    settings = core::Settings::Find<TrainingSettings>();
    isOn = settings && settings->isOn;
}

void TrainingController::InitItems() {
    if (!settings) {
        return;
    }
    for (const std::unique_ptr<TrainingItem>& original : settings->trainings) {
        std::unique_ptr<core::Node> copy = original->Clone();
        trainingItems.emplace_back(static_cast<TrainingItem*>(copy.release()))->currentStatus =
            original->status;
    }
}

// --- which there are

bool TrainingController::IsOpen() {
    if (!isAvailable && isOn) {
        const story::Quest* quest =
            story::QuestSystem::Instance()->GetQuestByName(settings->questIDToUnlockTraining);
        isAvailable = quest && quest->IsComplete();
    }
    return isAvailable;
}

std::vector<TrainingItem*> TrainingController::GetTrainingItems() const {
    std::vector<TrainingItem*> all;
    for (const std::unique_ptr<TrainingItem>& item : trainingItems) {
        all.push_back(item.get());
    }
    return all;
}

std::vector<TrainingItem*> TrainingController::GetTrainingItems(AnimalType type) const {
    std::vector<TrainingItem*> fitting = GetTrainingItems();
    std::erase_if(fitting, [type](const TrainingItem* item) { return item->animalType != type; });
    return fitting;
}

TrainingItem* TrainingController::GetTrainingItem(std::string_view key) const {
    auto found = std::ranges::find(trainingItems, key, [](const auto& item) { return item->key; });
    return found == trainingItems.end() ? nullptr : found->get();
}

// --- how far they are

void TrainingController::TryIncreaseCurrentTrainingItemProgress() {
    if (currentTrainingItem) {
        currentTrainingItem->upgrade.upgrade.TryIncreaseProgressByLevelComplete(
            LevelLoadController::Match3Type, LevelLoadController::LevelKey);
    }
}

void TrainingController::CountProgress() {
    for (const std::unique_ptr<TrainingItem>& item : trainingItems) {
        park::UpgradableItem& steps = item->upgrade.upgrade;
        if (const auto* line =
                settings::FindLine(game::Saved<game::ProgressData>().additionalMatch3Levels,
                                   steps.match3Type, steps.match3TypeKey)) {
            steps.currentProgress = std::clamp(line->level - 1, 0, steps.progress);
        }
    }
}

void TrainingController::SetTrainingItemStatus(std::string_view key, Status status) {
    if (TrainingItem* item = GetTrainingItem(key)) {
        item->currentStatus = status;
    }
}

// The last condition decides.
void TrainingController::CheckItemsConditions() {
    for (const std::unique_ptr<TrainingItem>& item : trainingItems) {
        for (const std::unique_ptr<core::ConditionNode>& condition : item->conditions) {
            condition->Update();
            item->currentStatus = condition->GetState() ? Status::unlocked : Status::locked;
        }
    }
}

// --- for those who lead there

bool TrainingController::IsAnyTrainingAvailable() {
    return IsOpen() && std::ranges::any_of(GetTrainingItems(), &TrainingItem::Available);
}

bool TrainingController::IsTrainingAvailable(AnimalType type) {
    return IsOpen() && std::ranges::any_of(GetTrainingItems(type), &TrainingItem::Available);
}

bool TrainingController::IsTrainingAvailable(const std::string& type) {
    std::optional<std::int64_t> value =
        engine::TypeOf<AnimalType>().ValueNamed(engine::Lower(type));
    return value && IsTrainingAvailable(static_cast<AnimalType>(*value));
}

bool TrainingController::IsAllTrainingFinished() const {
    return std::ranges::all_of(GetTrainingItems(), &TrainingItem::Finished);
}

}  // namespace journal
