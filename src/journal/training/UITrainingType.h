#pragma once

#include <memory>

#include "core/localization/Language.h"
#include "engine/canvas/Button.h"
#include "journal/training/UITrainingItem.h"

namespace journal {

class UITraingTypeContainer;

// A kind of animals, as its button shows it.
struct TrainingType : engine::Referable {
    explicit TrainingType(AnimalType type) : animalType(type) {}
    AnimalType animalType;

    std::string LocalizedAnimalTypeName() const;
};

class UITrainingType : public ui::UIObject<TrainingType>, public core::ILocalize {
    REFLECTED(ui::UIObject<TrainingType>)

    engine::Ref<UITraingTypeContainer> parentContainer;
    engine::Ref<engine::Image> panelImage;
    engine::Ref<engine::Label> text;
    engine::Ref<engine::Button> button;

    void OnOriginSet() override { text->SetText(Origin()->LocalizedAnimalTypeName()); }
    void OnLanguageSwitch() override;
    void OnChoise();  // a tap

    void SetLocked();  // nobody of this kind learns anything
    void SetSelected();
    void SetDefault();
};

// A button for each kind of animals: chooses whose cards are shown.
class UITraingTypeContainer
    : public ui::UIContainerWithPool<UITrainingType, TrainingType, AnimalType> {
    REFLECTED(ui::UIContainerWithPool<UITrainingType, TrainingType, AnimalType>)

    engine::Ref<UITrainingItemContainer> itemContainer;

    AnimalType GetKey(const TrainingType& type) const override { return type.animalType; }
    void UpdateContainer() override;
    void OnChoise(AnimalType type, UITrainingType& chosen);

private:
    void ShowChosen(const UITrainingType* chosen);

    std::vector<std::unique_ptr<TrainingType>> types;
};

}  // namespace journal
