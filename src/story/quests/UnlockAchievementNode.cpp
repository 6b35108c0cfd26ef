#include "core/util/Settings.h"
#include "game/GameSteps.h"
#include "game/achievements/Achievements.h"
#include "game/achievements/AchievementsData.h"
#include "story/graph/ActionNode.h"
#include "story/quests/QuestSystem.h"

namespace story {

using game::Achievements;

// The scene is an achievement.
class UnlockAchievementNode : public InstantNode {
    REFLECTED(InstantNode)

    game::AchievementIds achievementId = game::AchievementIds::CompleteTutorial;

    void Apply() override { Achievements::Instance()->TryReportAchievement(achievementId); }
};

FIELDS(UnlockAchievementNode, achievementId)

// Who has seen that scene before it was one has achieved it, too.
static const game::StartStep rememberScenes(game::GameStart::RepairQuests, [](game::Start) {
    for (const auto& data : core::Settings::Get<game::AchievementsData>().achievements) {
        const Quest* quest = QuestSystem::Instance()->GetQuestByName(data.quest);
        if (quest && quest->IsComplete()) {
            Achievements::Instance()->TryReportAchievement(data.Uid);
        }
    }
});

}  // namespace story
