#pragma once

#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "journal/areas/JournalController.h"
#include "journal/areas/UIQuestAnimalJournal.h"
#include "ui/badges/UINotification.h"
#include "ui/toolkit/UIContainerWithPool.h"

namespace journal {

// A row of the list of areas: who lives there.
class UIAnimalAreaObject : public ui::UIObject<JournalAnimalArea> {
    REFLECTED(ui::UIObject<JournalAnimalArea>)

    engine::Ref<engine::Image> panelImage;
    engine::Ref<engine::Image> portrait;
    engine::Ref<engine::Label> textElement;
    engine::Ref<engine::SceneObject> lockImage;
    engine::Ref<engine::SceneObject> checkmark;  // they have all that they wished for
    engine::Ref<ui::UINotification> news;

    void OnOriginSet() override;
    void ShowChosen(bool chosen);
    void OnChoise();  // a tap
};

// The areas: first those with something to do, then the finished ones, then those still locked. The
// chosen one is shown beside the list.
class UIAnimalAreaContainer
    : public ui::UIContainerWithPool<UIAnimalAreaObject, JournalAnimalArea, std::string> {
    REFLECTED(ui::UIContainerWithPool<UIAnimalAreaObject, JournalAnimalArea, std::string>)

    engine::Ref<UIQuestAnimalJournal> animalJournal;
    std::string currentKey;  // "" until one is chosen

    std::string GetKey(const JournalAnimalArea& area) const override { return area.Id; }
    void UpdateContainer() override;
    void OnChoiseArea(const std::string& key);
};

}  // namespace journal
