#include "journal/training/UITrainingType.h"

#include "engine/base/Format.h"
#include "engine/data/FieldText.h"
#include "journal/training/TrainingController.h"

namespace journal {

FIELDS(UITrainingType, panelImage, text, button)
METHODS(UITrainingType, OnChoise)
FIELDS(UITraingTypeContainer, itemContainer)

std::string TrainingType::LocalizedAnimalTypeName() const {
    return core::Language::Get(engine::Format("AnimalArea.{0}.Name", engine::NameOf(animalType)),
                               "Journal");
}

void UITrainingType::OnLanguageSwitch() {
    if (Origin()) {
        OnOriginSet();
    }
}

void UITrainingType::OnChoise() {
    parentContainer->OnChoise(Origin()->animalType, *this);
}

void UITrainingType::SetLocked() {
    panelImage->picture = "shared:card";
    button->interactable = false;
}

void UITrainingType::SetSelected() {
    panelImage->picture = "shared:row-chosen";
}

void UITrainingType::SetDefault() {
    panelImage->picture = "shared:row";
    button->interactable = true;
}

void UITraingTypeContainer::UpdateContainer() {
    for (const auto& [name, value] : engine::TypeOf<AnimalType>().Names()) {
        TrainingType type(static_cast<AnimalType>(value));
        if (!Contains(type)) {
            types.push_back(std::make_unique<TrainingType>(type));
            Add(*types.back())->parentContainer = this;
        }
    }
    ShowChosen(nullptr);
    Base::UpdateContainer();
}

void UITraingTypeContainer::OnChoise(AnimalType type, UITrainingType& chosen) {
    ShowChosen(&chosen);
    itemContainer->UpdateContainer(type);
}

void UITraingTypeContainer::ShowChosen(const UITrainingType* chosen) {
    Foreach([&](UITrainingType& each) {
        if (TrainingController::Instance()->GetTrainingItems(each.Origin()->animalType).empty()) {
            each.SetLocked();
        } else if (&each == chosen) {
            each.SetSelected();
        } else {
            each.SetDefault();
        }
    });
}

}  // namespace journal
