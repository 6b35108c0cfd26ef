/*
 * Takes the player to a chosen level or to a quest still ahead, and edits the saved pass rate.
 * FillLevelLists offers the choices, and SetLevel and GoToQuest read them back from the controls.
 * Both of these go through NeedPark before they change anything, then shut the settings window and
 * the popup.
 */
#include <algorithm>

#include "core/util/UIConstants.h"
#include "engine/base/Format.h"
#include "game/Place.h"
#include "game/save/ProgressData.h"
#include "game/save/SavePart.h"
#include "mainscreen/UIGameWindow.h"
#include "story/graph/ActionManager.h"
#include "story/quests/QuestSystem.h"
#include "tools/cheats/TestPopup.h"
#include "tools/testing/PlayerProgress.h"
#include "tools/testing/StoryProgress.h"
#include "ui/windows/UIMainControllerExtention.h"

namespace tools {

using engine::Format;
using game::ProgressData;
using game::Saved;

METHODS(TestPopup, SetLevel, SetDynamicPassrate)

// Of the days of the story: the others have no place in its order.
static std::vector<std::string> QuestsAhead() {
    std::vector<std::string> ids;
    for (const story::Quest* quest : story::QuestSystem::Instance()->AllQuests()) {
        if (quest->QuestLine == "Main" && !quest->IsComplete()) {
            ids.push_back(quest->Id);
        }
    }
    return ids;
}

void TestPopup::FillLevelLists() {
    OfferLines(Saved<ProgressData>().additionalMatch3Levels);
    // The texts offered are quest ids, and GoToQuest hands the chosen one to GetQuestByName as it
    // stands.
    Fill(*questDropDown, QuestsAhead(), *questText, [this] { GoToQuest(); });
}

void TestPopup::NeedPark() {
    // The callers test nothing afterwards, so they count on Refuse not returning here.
    if (!game::Place::IsPark() || story::ActionManager::Plays()) {
        Refuse("This begins in the park, when no scene plays.");
    }
}

void TestPopup::SetLevel() {
    const std::optional<game::PlayedLevel> level = ChosenLevel();
    if (!level) {
        return;
    }
    NeedPark();
    if (!IsThere(*level)) {
        return Say(Format("There is no level {0} on this line.", level->number));
    }
    // Progress comes before UpdateElements, so that the park window is refreshed from the new
    // state and not the old.
    PlayerProgress::Reach(*level);
    match3LevelInput->SetText("");
    ui::UIMainControllerExtention::CloseIfMade(core::UIConstants::WINDOW_SETTINGS);
    auto* park = ui::Window<mainscreen::UIGameWindow>();
    park->UpdateElements();
    park->StartLevel(level->type, level->key, level->number, 0);
    ClosePopupAccepted();
}

void TestPopup::GoToQuest() {
    NeedPark();
    story::Quest* quest = story::QuestSystem::Instance()->GetQuestByName(questText->text);
    ui::UIMainControllerExtention::CloseIfMade(core::UIConstants::WINDOW_SETTINGS);
    ClosePopupAccepted();
    StoryProgress::GoOnTo(*quest);
}

void TestPopup::SetDynamicPassrate() {
    // A reference into the save: assigning to it below changes the saved value itself.
    float& rate = Saved<ProgressData>().dynamicPassrateParametr;
    if (dynamicPassrateInput->Text().empty()) {
        return dynamicPassrateInput->SetText(Format("{0}", rate));
    }
    // Kept between 0 and 1, so 1.7 is stored as 1 and -0.2 as 0.
    rate = std::clamp(Need<float>(*dynamicPassrateInput), 0.f, 1.f);
    Say(Format("The pass rate is {0}.", rate));
}

}  // namespace tools
