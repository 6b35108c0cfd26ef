#include "journal/training/TrainingController.h"
#include "journal/training/UITrainingType.h"
#include "ui/toolkit/ITab.h"

namespace journal {

// The journal's page of what the animals learn.
class UITrainingTab : public engine::Component, public ui::ITab {
    REFLECTED(engine::Component)

    engine::Ref<UITrainingItemContainer> trainingItemContainer;
    engine::Ref<UITraingTypeContainer> types;  // only there for more cards than have room

    bool IsAvailable() const override {
        return TrainingController::HasInstance() && TrainingController::Instance()->IsOpen();
    }
    void OpenTab() override { Object().SetActive(true); }
    void CloseTab() override { Object().SetActive(false); }
    void UpdateTab() override {
        if (!IsAvailable()) {
            return;
        }
        TrainingController& controller = *TrainingController::Instance();
        controller.CheckItemsConditions();
        trainingItemContainer->UpdateContainer();
        constexpr std::size_t Room = 3;
        types->Object().SetActive(controller.trainingItems.size() > Room);
        if (types->Object().IsOn()) {
            types->UpdateContainer();
        }
    }
};

FIELDS(UITrainingTab, id, trainingItemContainer, types)

}  // namespace journal
