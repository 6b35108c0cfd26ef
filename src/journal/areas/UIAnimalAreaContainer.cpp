/*
 * Builds the list of animal areas and keeps the page beside it in step with the chosen one.
 * UpdateContainer() sorts the areas, makes their rows and chooses one, and a tap on a row ends in
 * the same OnChoiseArea(). From there the choice goes to the AnimalAreaController, then to the
 * quest page, and last to the journal's hints.
 */
#include "journal/areas/UIAnimalAreaContainer.h"

#include <algorithm>

#include "journal/UIQuestJournalWindow.h"
#include "story/quests/BaseQuestPack.h"

namespace journal {

FIELDS(UIAnimalAreaObject, panelImage, portrait, textElement, lockImage, checkmark, news)
METHODS(UIAnimalAreaObject, OnChoise)
FIELDS(UIAnimalAreaContainer, animalJournal)

static story::AnimalAreaPack* QuestsOf(const JournalAnimalArea& area) {
    const AnimalAreaData* data = AnimalAreaController::Instance()->GetData(area.Id);
    return data ? data->questPack : nullptr;
}

// --- a row

void UIAnimalAreaObject::OnOriginSet() {
    // A reference, because the counts below are stored in the JournalController's own area.
    JournalAnimalArea& area = *Origin();
    Object().SetName(area.Id);
    if (story::AnimalAreaPack* quests = QuestsOf(area)) {
        area.MaxLevels = quests->GetTotalQuestsCount();
        // Not those that aren't open: some wishes only come with the story.
        area.CurrentLevel = quests->GetCompletedQuestsCount();
    }
    textElement->SetText(area.LocalizedName());
    textElement->SetStyle(area.Unlocked ? "shared:text" : "shared:caption");
    portrait->picture = "ui_main:areas/" + area.Id;
    portrait->Object().SetActive(area.Unlocked);
    lockImage->SetActive(!area.Unlocked);
    // Compared with all quests, not just the available ones: 4 of 6 gives no mark, even when the
    // other two can't be started yet.
    checkmark->SetActive(area.Unlocked && area.CurrentLevel == area.MaxLevels);
    news->SetSpecialID(area.Id);
}

void UIAnimalAreaObject::ShowChosen(bool chosen) {
    // A locked row looks the same whether it is chosen or not.
    panelImage->picture = !Origin()->Unlocked ? "shared:card"
                          : chosen            ? "shared:row-chosen"
                                              : "shared:row";
}

void UIAnimalAreaObject::OnChoise() {
    Object().FindAbove<UIAnimalAreaContainer>()->OnChoiseArea(Origin()->Id);
}

// --- the list

static int PlaceOf(const JournalAnimalArea* area) {
    story::AnimalAreaPack* quests = QuestsOf(*area);
    // The lower number comes first: 0 has something to do, 1 is open without that, 2 is locked.
    return !area->Unlocked ? 2 : quests && quests->AnyAvailableQuest() ? 0 : 1;
}

void UIAnimalAreaContainer::UpdateContainer() {
    JournalController* journal = JournalController::Instance();
    if (!journal) {
        return;  // no game has started
    }
    DestroyAllInstances();
    std::vector<JournalAnimalArea*> areas = journal->GetAllJournalAnimalAreas();
    // Stable, so that areas of equal place keep the order of the settings: A, B, C, D with places
    // 1, 0, 2, 0 become B, D, A, C.
    std::ranges::stable_sort(areas, {}, PlaceOf);
    Init(areas);
    Base::UpdateContainer();
    const JournalAnimalArea* chosen = journal->GetAnimalArea(currentKey);
    if (!areas.empty()) {
        // The former choice lasts while its area is open. Otherwise the first row is taken, which
        // is a locked one only when all are locked.
        OnChoiseArea(chosen && chosen->Unlocked ? currentKey : areas.front()->Id);
    }
}

void UIAnimalAreaContainer::OnChoiseArea(const std::string& key) {
    currentKey = key;
    Foreach([&](UIAnimalAreaObject& row) { row.ShowChosen(row.Origin()->Id == key); });
    AnimalAreaController& controller = *AnimalAreaController::Instance();
    const bool isOpen = JournalController::Instance()->GetAnimalArea(key)->Unlocked;
    // A locked area can be chosen too, but then the controller and the page both get null instead
    // of its data.
    controller.activeData = isOpen ? controller.GetData(key) : nullptr;
    animalJournal->AnimalArea = controller.activeData;
    animalJournal->UpdateQuests();
    if (auto* journal = Object().FindAbove<UIQuestJournalWindow>()) {
        // Comes last, because the hint depends on the pack that the page now has.
        journal->ShowHints();
    }
}

}  // namespace journal
