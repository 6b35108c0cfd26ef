#include "journal/training/TrainingController.h"
#include "journal/training/UITrainingItem.h"
#include "mainscreen/lessons/JournalTutorial.h"

namespace mainscreen {

using journal::TrainingController;

// What the animals can learn, and the first level of it.
class UIFUEObjectOpenTraining : public JournalTutorial {
    REFLECTED(JournalTutorial)

    engine::Ref<journal::UITrainingItem> item;

    void OnJournalAction() {
        TrainingController::Instance()->isAvailable = true;
        OpenJournalFor("Training");
    }

    void OnTrainingAction() {
        OpenPage("Training");
        item = FindCard<journal::UITrainingItem>(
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

}  // namespace mainscreen
