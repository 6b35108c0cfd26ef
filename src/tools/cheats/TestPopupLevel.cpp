#include <algorithm>

#include "engine/base/Format.h"
#include "engine/data/FieldText.h"
#include "game/save/ProgressData.h"
#include "game/save/SavePart.h"
#include "mainscreen/UIGameWindow.h"
#include "mainscreen/UISettingsWindow.h"
#include "match3/levels/LevelLoadController.h"
#include "story/quests/QuestSystem.h"
#include "tools/cheats/LevelLists.h"
#include "tools/cheats/TestPopup.h"
#include "tools/testing/PlayerProgress.h"
#include "tools/testing/StoryProgress.h"
#include "ui/windows/UIMainController.h"

namespace tools {

using core::Match3Type;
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
    const LevelLists lists(Saved<ProgressData>().additionalMatch3Levels);
    Fill(*match3TypeDropDown, lists.Kinds(), *match3TypeText);
    Fill(*match3KeyDropDown, lists.Keys(), *match3KeyText);
    Fill(*questDropDown, QuestsAhead(), *questText, [this] { GoToQuest(); });
}

static void CloseSettings() {
    if (auto* settings = ui::MadeWindow<mainscreen::UISettingsWindow>()) {
        settings->CloseWindow();
    }
}

static void SetReached(Match3Type type, const std::string& key, int level) {
    if (auto* line = settings::FindLine(Saved<ProgressData>().additionalMatch3Levels, type, key)) {
        line->level = level;
    } else if (type == Match3Type::Default) {
        PlayerProgress::Reach(level);
    }
}

void TestPopup::SetLevel() {
    if (LevelLists::IsOpen(*match3TypeText, *match3KeyText)) {
        return;
    }
    const std::string key = match3KeyText->text;
    const int level = WholeOrZero(*match3LevelInput);
    const auto type = Chosen<Match3Type>(*match3TypeText);
    const auto* line = match3::LevelLoadController::GetBalanceGroupByTypeAndKey(type, key);
    if (!line || level < 1 || level > std::ssize(line->levels)) {
        return Say(Format("There is no level {0} of {1} {2}.", level, engine::NameOf(type), key));
    }
    SetReached(type, key, level);
    match3LevelInput->SetText("");
    CloseSettings();
    auto* park = ui::Window<mainscreen::UIGameWindow>();
    park->UpdateElements();
    park->StartLevel(type, key, level, 0);
    ClosePopupAccepted();
}

void TestPopup::GoToQuest() {
    story::Quest* quest = story::QuestSystem::Instance()->GetQuestByName(questText->text);
    CloseSettings();
    ClosePopupAccepted();
    StoryProgress::GoOnTo(*quest);
}

void TestPopup::SetDynamicPassrate() {
    float& rate = Saved<ProgressData>().dynamicPassrateParametr;
    if (dynamicPassrateInput->Text().empty()) {
        return dynamicPassrateInput->SetText(Format("{0}", rate));
    }
    rate = std::clamp(Need<float>(*dynamicPassrateInput), 0.f, 1.f);
    Say(Format("The pass rate is {0}.", rate));
}

}  // namespace tools
