#pragma once

#include "story/quests/QuestsDatabase.h"

namespace journal {

// Brings the park in line with the story, where the save of an older game or an interrupted scene
// has left them apart.
class ParkRepair {
public:
    explicit ParkRepair(story::QuestsDatabase& database) : database(database) {}
    void Repair() const;

private:
    void RepairBuildings() const;
    void RepairAreas() const;
    void RepairWaypoints() const;
    void RepairCharacters() const;
    void RepairCulling() const;

    story::QuestsDatabase& database;
};

}  // namespace journal
