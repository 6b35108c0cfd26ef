#pragma once

#include <string>

#include "core/localization/TextKey.h"
#include "engine/canvas/Label.h"
#include "journal/UIBaseJournalHelper.h"

namespace journal {

// Tells a player whose open page has nothing to do where there is something, and leads there.
class UIJournalHelper : public UIBaseJournalHelper {
    REFLECTED(UIBaseJournalHelper)

    engine::Ref<engine::Label> description;
    engine::Ref<engine::SceneObject> buttonsPanel;
    engine::Ref<engine::SceneObject> storyButton;
    engine::Ref<engine::SceneObject> areasButton;
    engine::Ref<engine::SceneObject> trainingButton;
    core::SheetName sheet = "Journal";
    core::TextKey lockedAreaKey = "Hint.AreaLocked";
    core::TextKey areaFinishedKey = "Hint.AreaFinished";
    core::TextKey areaFinishedAndAnyLockedKey = "Hint.NextAreaLocked";
    core::TextKey storyFinishedKey = "Hint.StoryFinished";
    core::TextKey allQuestsFinishedKey = "Hint.AllFinished";

    // What there is to do, as of the last UpdateConditions().
    bool storyIsAvailable = true;
    bool animalAreasIsAvailable = false;
    bool animalAreasAnyLocked = false;
    bool trainingIsAvailable = false;

    // The area of animals that the player has chosen.
    enum class Area { Locked, HasQuests, Finished };
    // The hint for an open page, "" for none.
    std::string HintFor(const std::string& page, Area area) const;

    void UpdateConditions() override;
    void UpdateHelper() override;
    void Close() override;
    void Open() override;

    void OnStoryButtonClick() { Turn(Quests); }
    void OnAreasButtonClick() { Turn(Animal); }
    void OnTrainingButtonClick() { Turn("Training"); }

private:
    static constexpr const char* Quests = "Quests";
    static constexpr const char* Animal = "Animal";

    Area ChosenArea() const;
    void Turn(const std::string& page);
};

}  // namespace journal
