/*
 * Owns the buildings of a park and passes on to them, by name, what the story asks for. ReadConfig
 * has to come first, since it fills the map that the lookups and loops go through; until then no
 * name is found and progress calls do nothing. Builds that take time are tied to their quests by
 * ContinueTimedBuilds and ended by EachStep once their time is over.
 */
#include "park/buildings/LocationController.h"

#include "engine/base/Log.h"
#include "park/buildings/BuildingGameObject.h"
#include "story/quests/QuestSystem.h"

namespace park {

FIELDS(LocationController, settings)

// --- all of them

bool LocationController::ReadConfig(BuildingsSettings* buildings) {
    // Destroys the former buildings, so pointers got from earlier lookups no longer hold. It
    // happens before the settings are checked: a failed load leaves no buildings at all.
    _buildings.Clear();
    settings = buildings;
    if (!settings) {
        engine::Log::Error("Problem loading BuildingsSettings");
        return false;
    }
    for (const BuildingsSettings::BuildingData& data : settings->building) {
        // Two entries with the same name share one Building, which reads both in their order.
        Building* building = GetBuildingByName(data.name);
        if (!building) {
            building = _buildings.Add(data.name, std::make_unique<Building>(data.name)).get();
        }
        building->ReadFromBuildingData(data);
    }
    return true;
}

Building* LocationController::GetBuildingByName(const std::string& nameId) {
    // The map holds owning pointers. Callers get the bare one and must not delete it.
    auto* building = _buildings.Find(nameId);
    return building ? building->get() : nullptr;
}

Building* LocationController::Find(const std::string& nameId) {
    // May be called without a controller: the answer is then null, the same as for an unknown
    // name.
    return HasInstance() ? Instance()->GetBuildingByName(nameId) : nullptr;
}

// --- as the story says

void LocationController::ProgressBuilding(const std::string& buildingName,
                                          const std::string& skinName) {
    if (Building* building = GetBuildingByName(buildingName)) {
        building->StepProgress(skinName, BuildingTransitionType::Progress);
    }
}

void LocationController::ProgressCraftStage(const std::string& buildingName,
                                            const std::string& craftStageName) {
    if (Building* building = GetBuildingByName(buildingName)) {
        building->StepCraftStage(craftStageName);
    }
}

void LocationController::ProgressLastSkinBuilding(const std::string& buildingName) {
    if (Building* building = GetBuildingByName(buildingName)) {
        building->ChangeToLastSkin();
    }
}

// --- what takes its time

// One whose quest is gone would wait for ever: it is done.
void LocationController::ContinueTimedBuilds() {
    story::QuestSystem* quests = story::QuestSystem::Instance();
    // Has to run before the loop below, which ends every build that has no Parent. A build whose
    // quest still runs must have been started by then, or it would be finished early. Without a
    // quest system the list is empty and nothing is started here.
    for (story::Quest* quest : quests ? quests->AllQuests() : std::vector<story::Quest*>()) {
        if (Building* building =
                quest->TimerActive ? GetBuildingByName(quest->TimedBuilding) : nullptr) {
            building->StartTimedBuild(quest);
        }
    }
    for (auto& [name, building] : _buildings) {
        if (building->InBuilding() && !building->Parent) {
            building->FinishTimedBuild();
        }
    }
}

void LocationController::EachStep() {
    for (auto& [name, building] : _buildings) {
        if (building->IsTimeOver()) {
            building->BuildTimerTimeout(false);
        }
    }
}

void LocationController::UpdateSkins() {
    for (auto& [name, building] : _buildings) {
        building->ForceUpdateGameObjectCurrentSkin(BuildingTransitionType::None);
        // A building may have no object in the scene. Where it has one, the icon is asked for
        // separately, because the forced skin change of the smart objects does not touch it.
        if (building->Object) {
            building->Object->UpdateIcon();
        }
    }
}

}  // namespace park
