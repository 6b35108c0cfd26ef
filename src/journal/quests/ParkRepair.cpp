#include "journal/quests/ParkRepair.h"

#include <map>
#include <set>

#include "engine/base/Log.h"
#include "journal/areas/JournalController.h"
#include "park/buildings/LocationController.h"
#include "park/characters/Characters.h"
#include "park/characters/SavedCharacters.h"
#include "park/culling/CharacterItem.h"
#include "story/quests/QuestSystem.h"

namespace journal {

using park::Building;
using park::Characters;
using story::Quest;
using story::QuestsDatabase;

void ParkRepair::Repair() const {
    database.ReadScenes();
    RepairBuildings();
    RepairAreas();
    RepairWaypoints();
    RepairCharacters();
    RepairCulling();
}

static bool IsComplete(const std::string& quest) {
    return story::QuestSystem::Instance()->GetQuestByName(quest)->IsComplete();
}

// --- buildings

// One that the player has dressed, or that takes its time, is further than any repair.
static void Bring(Building& building, const std::string& progressSkin) {
    if (building.IsCustomizable() || building.InBuilding()) {
        return;
    }
    if (progressSkin.empty()) {
        building.Restore(Building::State::Customizeable, building.GetDefaultCustomizeSkin().Name);
    } else if (building.CurrentSkin() != progressSkin) {
        building.Restore(Building::State::Built, progressSkin);
    }
    building.ForceUpdateGameObjectCurrentSkin(park::BuildingTransitionType::None);
}

void ParkRepair::RepairBuildings() const {
    for (const QuestsDatabase::QuestInfo& info : database.quests) {
        for (const QuestsDatabase::QuestBuilding& told : info.buildings) {
            if (!told.isAvailableBuilding && !IsComplete(info.id)) {
                continue;
            }
            if (Building* building = park::LocationController::Find(told.name)) {
                Bring(*building, told.progressSkin);
            } else {
                engine::Log::Error("Building not found {0}, {1}", told.name, info.id);
            }
        }
    }
}

// --- paths, animals and people

void ParkRepair::RepairAreas() const {
    for (const QuestsDatabase::AreaQuest& told : database.animalQuests) {
        if (IsComplete(told.questKey)) {
            JournalController::Instance()->UnlockAnimalArea(told.areaKey);
        }
    }
}

void ParkRepair::RepairWaypoints() const {
    for (const QuestsDatabase::DisabledWaypoint& told : database.disabledWaypoints) {
        if (IsComplete(told.questKey)) {
            Characters::DisablePoint(told.systemName, told.pointName, told.disable);
        }
    }
}

// Whoever has come and hasn't left since. Also a quest that still runs may have sent somebody away.
void ParkRepair::RepairCharacters() const {
    std::map<std::string, const QuestsDatabase::CharacterQuest*> there;
    for (const QuestsDatabase::CharacterQuest& told : database.characterQuests) {
        if (told.leaves) {
            there.erase(told.characterName);
        } else if (IsComplete(told.questKey)) {
            there[told.characterName] = &told;
        }
    }
    for (const auto& [name, told] : there) {
        if (!park::SavedCharacters::HasCharacterInCache(name)) {
            Characters::BringIn(name, told->pointName.empty()
                                          ? told->position
                                          : Characters::FindPoint(name, told->pointName));
        }
    }
}

// Whoever was needed last may have come back from the save resting.
void ParkRepair::RepairCulling() const {
    std::set<std::string> needed;
    for (const QuestsDatabase::DisabledCulling& told : database.disabledCulling) {
        if (!IsComplete(told.questKey)) {
            continue;
        }
        if (told.disable) {
            needed.insert(told.characterName);
        } else {
            needed.erase(told.characterName);
        }
    }
    for (const std::string& name : needed) {
        park::CharacterItem::Disable(name);
    }
}

}  // namespace journal
