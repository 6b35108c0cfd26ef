#include "tools/testing/StoryProgress.h"

#include <algorithm>

#include "core/util/Settings.h"
#include "flow/SceneLoader.h"
#include "game/save/FUEData.h"
#include "game/save/SavePart.h"
#include "journal/quests/ParkRepair.h"
#include "journal/quests/UIQuestsContainer.h"
#include "park/buildings/BuildingGameObject.h"
#include "park/buildings/LocationController.h"
#include "settings/GameSettings.h"
#include "shop/looks/UICustomizeBuildingWindow.h"
#include "story/dialogue/ChoiceDialogNode.h"
#include "story/dialogue/UICharacterDialogueWindow.h"
#include "story/graph/ActionManager.h"
#include "story/graph/ActionStage.h"
#include "story/graph/PopupNode.h"
#include "story/quests/Today.h"
#include "tutorials/ShowFueNode.h"
#include "ui/windows/UIMainController.h"
#include "ui/windows/UIPopupWindow.h"

namespace tools {

using park::LocationController;
using story::ActionManager;
using story::ActionNode;
using story::ActionStage;
using story::Quest;
using story::QuestSystem;

// Whoever has come so far has had the tutorials of these scenes. Presents are left out: nobody is
// there to take them.
static bool LeaveOut(const ActionNode& node) {
    const auto* tutorial = dynamic_cast<const tutorials::ShowFueNode*>(&node);
    if (tutorial) {
        game::Saved<game::FUEData>().SaveFue(tutorial->stageName);
    }
    return tutorial || dynamic_cast<const story::PopupNode*>(&node);
}

// What follows an answer stands behind the rest of its stage.
static void EndStage(ActionStage& stage) {
    for (std::size_t i = 0; i < stage.ActionQueue.size(); ++i) {
        engine::Ref<ActionNode> node = stage.ActionQueue[i];
        auto* choice = dynamic_cast<story::ChoiceDialogNode*>(node.Get());
        if (choice && !choice->IsCompleted()) {
            choice->OnChoice(0);
        } else if (LeaveOut(*node)) {
            std::erase(stage.ActionQueue, node);
            --i;
        } else {
            node->ForceFinish();
        }
    }
}

// Up to the scene of `watched`, or all of them.
static void EndScenes(const Quest* watched = nullptr) {
    ActionManager& scenes = *ActionManager::Instance();
    while (!scenes.StageQueue.empty()) {
        std::shared_ptr<ActionStage> stage = scenes.StageQueue.front();
        if (watched && stage->ActionOwner == watched) {
            return;
        }
        EndStage(*stage);
        scenes.NextStage();
    }
}

static void Complete(Quest& quest, const Quest* watched = nullptr) {
    quest.Start();
    EndScenes(watched);
    if (!quest.IsComplete()) {  // it takes its time
        quest.Complete();
        EndScenes(watched);
    }
}

constexpr int Enough = 1000;  // stars

// One of today that can be had for so many stars.
static Quest* FindNext(int stars, const Quest* but = nullptr) {
    const std::vector<Quest*> open =
        story::Today() ? story::Today()->GetAvailableQuests() : std::vector<Quest*>();
    const std::string& last = core::Settings::Get<settings::GameSettings>().maxQuest;
    auto next = std::ranges::find_if(open, [&](const Quest* quest) {
        return quest != but && quest->Id != last && quest->PriceStars <= stars;
    });
    return next == open.end() ? nullptr : *next;
}

Quest* StoryProgress::FindNext() {
    if (Quest* next = tools::FindNext(Enough)) {
        return next;
    }
    const auto wishes = journal::UIQuestsContainer::GetAvailableAnimalsQuestGroups();
    return wishes.empty() ? nullptr : wishes.front()->GetAvalailableQuest();
}

// Meanwhile the park looks as it did: nobody wants to see all the cloths fall at once.
class QuietPark {
public:
    QuietPark() {
        for (auto& [name, building] : LocationController::Instance()->GetBuildings()) {
            objects.emplace_back(building.get(), std::exchange(building->Object, nullptr));
        }
    }
    ~QuietPark() {
        for (auto& [building, object] : objects) {
            building->Object = object;
        }
        LocationController::Instance()->UpdateSkins();
    }

private:
    std::vector<std::pair<park::Building*, engine::Ref<park::BuildingGameObject>>> objects;
};

// Scenes open the animals' areas with a present, which nobody is there to take.
static void OpenAreas() {
    journal::ParkRepair(*flow::SceneLoader::MainSceneSettings()->questsDatabase).Repair();
}

void StoryProgress::GoOnFor(int stars) {
    QuietPark quiet;
    EndScenes();
    while (Quest* next = tools::FindNext(stars)) {
        stars -= next->PriceStars;
        Complete(*next);
    }
    OpenAreas();
}

void StoryProgress::GoOnTo(Quest& quest) {
    QuietPark quiet;
    EndScenes(&quest);
    while (quest.Status == Quest::State::Locked || &quest.GetCurrentPack() != story::Today()) {
        Quest* next = tools::FindNext(Enough, &quest);
        if (!next) {
            return;
        }
        Complete(*next, &quest);
    }
    OpenAreas();
    if (quest.Status == Quest::State::Available) {
        quest.Start();
    }
}

void StoryProgress::GoOn(int answer) {
    ui::UIBaseWindow* window = ui::UIMainController::Instance()->GetTopWindow();
    if (!window || !window->IsWindowCompletelyOpen()) {
        return;
    }
    if (auto* talk = dynamic_cast<story::UICharacterDialogueWindow*>(window)) {
        story::UIChoiceDialogueButton* chosen =
            talk->choiceButtons[static_cast<std::size_t>(answer - 1)];
        if (chosen->Object().IsActive()) {
            chosen->Choose();
        } else if (talk->IsDialoguePanelShown || talk->WaitsForTap()) {
            talk->AcceptButtonClick();
        }
    } else if (auto* looks = dynamic_cast<shop::UICustomizeBuildingWindow*>(window)) {
        looks->OnAcceptButtonClick();
    } else if (auto* popup = dynamic_cast<ui::UIPopupWindow*>(window)) {
        popup->ClosePopupAccepted();
    }
}

bool StoryProgress::IsPlayerAsked() {
    const story::Stages& stages = ActionManager::Instance()->StageQueue;
    return !stages.empty() &&
           std::ranges::any_of(stages.front()->ActionQueue, [](const auto& node) {
               return node && node->IsRunning() && node->StopsSkipping();
           });
}

}  // namespace tools
