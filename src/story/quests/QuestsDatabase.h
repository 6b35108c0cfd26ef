#pragma once

#include <string>
#include <vector>

#include "engine/base/Vector.h"
#include "engine/data/DataAsset.h"

namespace story {

class Quest;

// What the quests of a scene of the park change there for good, so that a save that contradicts the
// story can be mended. The scenes tell it themselves: see ActionNode::LeaveTraces.
class QuestsDatabase : public engine::DataAsset {
    REFLECTED(engine::DataAsset)

    // A look on its way, or "" when the player may choose its looks from then on.
    struct QuestBuilding {
        std::string name;
        std::string progressSkin;
        bool isAvailableBuilding = false;  // already when the quest opens
    };
    struct QuestInfo {
        std::string id;
        std::vector<QuestBuilding> buildings;
    };
    struct AreaQuest {
        std::string areaKey;
        std::string questKey;
    };
    // Somebody comes into the park, or leaves it.
    struct CharacterQuest {
        std::string characterName;
        std::string questKey;
        bool leaves = false;
        std::string pointName;  // of his paths; without one he comes to `position`
        engine::Vec3 position;
    };
    struct DisabledWaypoint {
        std::string questKey;
        std::string systemName;
        std::string pointName;
        bool disable = false;
    };

    // Somebody who rests while nobody sees him is needed from then on, or may rest again.
    struct DisabledCulling {
        std::string questKey;
        std::string characterName;
        bool disable = false;
    };

    std::string locationId;
    int match3LevelCap = 1876;  // beyond it no repair brings a player

    std::vector<QuestInfo> quests;
    std::vector<AreaQuest> animalQuests;
    std::vector<CharacterQuest> characterQuests;
    std::vector<DisabledWaypoint> disabledWaypoints;
    std::vector<DisabledCulling> disabledCulling;

    // Of all quests that the player has come to, in the order of the story.
    void ReadScenes();

private:
    void ReadScene(const Quest& quest, const std::string& scene, bool isAvailableBuilding);
};

// What a node of a scene leaves behind, told to the database.
class QuestTraces {
public:
    QuestTraces(QuestsDatabase& database, const Quest& quest, bool isAvailableBuilding)
        : database(database), quest(quest), isAvailableBuilding(isAvailableBuilding) {}

    void Building(const std::string& name, const std::string& progressSkin);
    void Area(const std::string& key);
    void Comes(const std::string& character, const std::string& point, engine::Vec3 position);
    void Leaves(const std::string& character);
    void Waypoint(const std::string& system, const std::string& point, bool disable);
    void Culling(const std::string& character, bool disable);

private:
    QuestsDatabase& database;
    const Quest& quest;
    bool isAvailableBuilding;
};

}  // namespace story
