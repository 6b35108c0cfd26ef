#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "core/util/MonoSingleton.h"
#include "journal/training/TrainingItem.h"

namespace journal {

// What the animals of the park can learn, in the order of the journal.
class TrainingSettings : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    static constexpr const char* File = "settings:TrainingSettings";

    bool isOn = false;
    std::string questIDToUnlockTraining;  // from then on they learn
    std::string trainingFUEName = "open_training";
    bool useDifferentGroups = false;  // unused
    std::vector<std::unique_ptr<TrainingItem>> trainings;
};

// The training of the animals: how far each is with what it learns.
class TrainingController : public core::MonoSingleton<TrainingController> {
    REFLECTED(core::MonoSingleton<TrainingController>)

    engine::Ref<TrainingSettings> settings;
    bool isAvailable = false;
    bool isOn = false;
    bool isTrainingFUEWatched = false;
    std::vector<std::unique_ptr<TrainingItem>> trainingItems;  // copies: the settings stay as is
    engine::Ref<TrainingItem> currentTrainingItem;             // whose level was begun last

    void Init() override;
    void BeginAnew();  // with another save
    void InitSettings();
    void InitItems();

    bool IsOpen();  // to the player, from the quest of the settings on
    std::vector<TrainingItem*> GetTrainingItems() const;
    std::vector<TrainingItem*> GetTrainingItems(AnimalType type) const;
    TrainingItem* GetTrainingItem(std::string_view key) const;  // null when there is none

    void TryIncreaseCurrentTrainingItemProgress();  // a level was won
    void CountProgress();                           // by all levels that were won

    void SetTrainingItemStatus(std::string_view key, park::Status status);
    void UnlockTrainingItem(std::string_view key) {
        SetTrainingItemStatus(key, park::Status::unlocked);
    }
    void CheckItemsConditions();

    bool IsAnyTrainingAvailable();
    bool IsTrainingAvailable(AnimalType type);
    bool IsTrainingAvailable(const std::string& type);  // by its name, in small or big letters
    bool IsAllTrainingFinished() const;
};

}  // namespace journal
