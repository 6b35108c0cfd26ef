#include "journal/lessons/JournalTutorial.h"
#include "journal/training/TrainingController.h"
#include "journal/training/UITrainingItem.h"

namespace journal {

// What the animals can learn, and the first level of it.
class UIFUEObjectOpenTraining : public JournalTutorial {
    REFLECTED(JournalTutorial)

    engine::Ref<UITrainingItem> item;

    void OnJournalAction() {
        TrainingController::Instance()->isAvailable = true;
        OpenJournalFor("Training");
    }

    void OnTrainingAction() {
        OpenPage("Training");
        item = FindCard<UITrainingItem>(
            "Training", [](const auto& card) { return !card.Origin()->Finished(); });
        ShowNext(!item                                          ? nullptr
                 : item->Origin()->upgrade.upgrade.IsComplete() ? item->readyButtonPanel.Get()
                                                                : item->playButton.Get(),
                 item);
    }

    void OnTrainingItemAction() {
        CloseFue();
        if (item && item->Origin()->upgrade.upgrade.IsComplete()) {
            item->OnPlayCutsceneButtonAction();
        } else if (item) {
            item->OnPlayButtonAction();
        }
    }

    // Whoever broke it off knows of it, too.
    void OnClose() override {
        JournalTutorial::OnClose();
        TrainingController::Instance()->isTrainingFUEWatched = true;
    }
};

FIELDS(UIFUEObjectOpenTraining)
METHODS(UIFUEObjectOpenTraining, OnJournalAction, OnTrainingAction, OnTrainingItemAction)

}  // namespace journal
