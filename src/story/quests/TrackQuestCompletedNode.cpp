#include "story/quests/TrackQuestCompletedNode.h"

#include "analytics/AnalyticsController.h"
#include "engine/base/Format.h"
#include "park/buildings/LocationController.h"
#include "story/quests/QuestSystem.h"

namespace story {

FIELDS(TrackQuestCompletedNode)

std::unique_ptr<TrackQuestCompletedNode> TrackQuestCompletedNode::Of(Quest& quest) {
    auto node = std::make_unique<TrackQuestCompletedNode>();
    node->quest = &quest;
    node->DoNotWaitForFinish = true;
    return node;
}

static std::string ChosenLook(const Quest& quest) {
    const park::Building* building = park::LocationController::Find(quest.customizedBuilding);
    return building ? engine::Format("{0}_{1}", building->buildingName, building->CurrentSkin())
                    : "";
}

void TrackQuestCompletedNode::Apply() {
    const Quest* complete = quest ? quest.Get() : dynamic_cast<Quest*>(ParentQuest());
    if (!complete) {
        return;
    }
    analytics::DTOQuest report = QuestSystem::Report(*complete, "passed");
    report.customizationId = ChosenLook(*complete);
    analytics::AnalyticsController::Call(&analytics::IQuestHandler::QuestComplete, report);
}

}  // namespace story
