/*
 * Works out whether the open page has run out of things to do, picks the hint for it and offers
 * buttons to pages that still have some. UpdateConditions() gathers the four flags when the
 * journal opens, and UpdateHelper() reads them whenever a page has changed, so the flags have to
 * be fresh before the hint is right. An empty hint keeps the panel hidden.
 */
#include "journal/UIJournalHelper.h"

#include "core/localization/Language.h"
#include "core/util/Settings.h"
#include "engine/scene/SceneObject.h"
#include "journal/UIQuestJournalWindow.h"
#include "journal/areas/JournalController.h"
#include "journal/areas/UIQuestAnimalJournal.h"
#include "journal/quests/UIQuestsContainer.h"
#include "journal/training/TrainingController.h"
#include "settings/GameSettings.h"

namespace journal {

FIELDS(UIJournalHelper, description, buttonsPanel, storyButton, areasButton, trainingButton, sheet,
       lockedAreaKey, areaFinishedKey, areaFinishedAndAnyLockedKey, storyFinishedKey,
       allQuestsFinishedKey)
METHODS(UIJournalHelper, OnStoryButtonClick, OnAreasButtonClick, OnTrainingButtonClick)

void UIJournalHelper::UpdateConditions() {
    Close();
    // The last quest of the story never starts: when it is the only one, there is nothing to do.
    storyIsAvailable = std::ranges::any_of(
        UIQuestsContainer::GetCurrentDayQuestGroups(), [](const story::QuestGroup* group) {
            return group->GetAvalailableQuest()->Id !=
                   core::Settings::Get<settings::GameSettings>().maxQuest;
        });
    // A controller that isn't there counts as nothing to do, and as nothing locked.
    JournalController* journal = JournalController::Instance();
    animalAreasIsAvailable = journal && journal->HasOpenQuest();
    animalAreasAnyLocked = journal && journal->AnyLockedAnimalArea();
    TrainingController* training = TrainingController::Instance();
    trainingIsAvailable = training && training->IsAnyTrainingAvailable();
}

std::string UIJournalHelper::HintFor(const std::string& page, Area area) const {
    // On the quest page the story alone decides; the chosen area doesn't matter there.
    const bool hasQuests = page == Quests ? storyIsAvailable : area == Area::HasQuests;
    if (hasQuests || (page != Quests && page != Animal)) {
        return "";
    }
    if (!storyIsAvailable) {
        // With the story done and quests left in another open area, a finished area on "Animal"
        // gets areaFinishedKey, while a locked one, or the page "Quests", gets storyFinishedKey.
        return !animalAreasIsAvailable                    ? allQuestsFinishedKey
               : page == Animal && area == Area::Finished ? areaFinishedKey
                                                          : storyFinishedKey;
    }
    // Only the page "Animal" gets this far: "Quests" has already returned, with or without an
    // available story.
    if (area == Area::Locked) {
        return lockedAreaKey;
    }
    return !animalAreasIsAvailable && animalAreasAnyLocked ? areaFinishedAndAnyLockedKey
                                                           : areaFinishedKey;
}

UIJournalHelper::Area UIJournalHelper::ChosenArea() const {
    // No page or no pack is read as a locked area.
    auto* page = JournalWindow().Object().Find<UIQuestAnimalJournal>();
    story::BaseQuestPack* quests = page ? page->GetCurrentPack() : nullptr;
    return !quests ? Area::Locked : quests->AnyAvailableQuest() ? Area::HasQuests : Area::Finished;
}

void UIJournalHelper::UpdateHelper() {
    // Hidden first, so that the early return below leaves no old hint standing.
    Close();
    int index = 0;
    ui::ITab* page = JournalWindow().TabGroup().GetCurrentOpenedTab(index);
    const std::string hint = page ? HintFor(page->id, ChosenArea()) : "";
    if (hint.empty()) {
        return;
    }
    // A button leads only to the other page, never to the one that is already open.
    const bool toStory = page->id == Animal && storyIsAvailable;
    const bool toAreas = page->id == Quests && animalAreasIsAvailable;
    description->SetText(core::Language::Get(hint, sheet));
    storyButton->SetActive(toStory);
    areasButton->SetActive(toAreas);
    trainingButton->SetActive(trainingIsAvailable);
    buttonsPanel->SetActive(toStory || toAreas || trainingIsAvailable);
    Open();
}

void UIJournalHelper::Close() {
    Object().SetActive(false);
}

void UIJournalHelper::Open() {
    // Asks for a place past the last sibling, so the panel comes after whatever the list holds by
    // now.
    Object().SetSiblingIndex(static_cast<int>(Object().Parent()->Children().size()));
    Object().SetActive(true);
}

void UIJournalHelper::Turn(const std::string& page) {
    // Opening a tab can lead through ShowHints() back to UpdateHelper(), which may show the panel
    // again. Close() comes last so that it stays hidden after a tap.
    JournalWindow().TabGroup().OpenTab(page);
    Close();
}

}  // namespace journal
