#include "story/quests/QuestsDatabase.h"

#include "story/graph/ActionManagerExtention.h"
#include "story/graph/QuestObject.h"
#include "story/quests/QuestSystem.h"

namespace story {

FIELDS(QuestsDatabase, locationId, match3LevelCap)

// --- what the scenes tell

void QuestTraces::Building(const std::string& name, const std::string& progressSkin) {
    if (database.quests.empty() || database.quests.back().id != quest.Id) {
        database.quests.push_back({quest.Id, {}});
    }
    database.quests.back().buildings.push_back({name, progressSkin, isAvailableBuilding});
}

void QuestTraces::Area(const std::string& key) {
    database.animalQuests.push_back({key, quest.Id});
}

void QuestTraces::Comes(const std::string& character, const std::string& point,
                        engine::Vec3 position) {
    database.characterQuests.push_back({character, quest.Id, false, point, position});
}

void QuestTraces::Leaves(const std::string& character) {
    database.characterQuests.push_back({character, quest.Id, true, "", {}});
}

void QuestTraces::Waypoint(const std::string& system, const std::string& point, bool disable) {
    database.disabledWaypoints.push_back({quest.Id, system, point, disable});
}

void QuestTraces::Culling(const std::string& character, bool disable) {
    database.disabledCulling.push_back({quest.Id, character, disable});
}

// --- all of them

void QuestsDatabase::ReadScenes() {
    quests.clear();
    animalQuests.clear();
    characterQuests.clear();
    disabledWaypoints.clear();
    disabledCulling.clear();
    for (const Quest* quest : QuestSystem::Instance()->AllQuests()) {
        if (quest->Status == Quest::State::Locked) {
            continue;
        }
        ReadScene(*quest, quest->ActionsOnAvailable, true);
        if (quest->Status != Quest::State::Available) {
            ReadScene(*quest, quest->ActionsOnStart, false);
        }
        if (quest->IsComplete()) {
            ReadScene(*quest, quest->ActionsOnFinish, false);
        }
    }
}

// Nodes behind a branch aren't looked at: nobody knows whether they were played.
void QuestsDatabase::ReadScene(const Quest& quest, const std::string& scene,
                               bool isAvailableBuilding) {
    auto* found = scene.empty() ? nullptr
                                : dynamic_cast<QuestObject*>(ActionManagerExtention::GetActionAsset(
                                      ActionManagerExtention::Scenes, scene));
    if (found) {
        QuestTraces traces(*this, quest, isAvailableBuilding);
        found->ForEachAction<ActionNode>([&](ActionNode& node) { node.LeaveTraces(traces); });
    }
}

}  // namespace story
