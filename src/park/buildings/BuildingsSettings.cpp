/*
 * Holds the table of buildings with their steps and finds one step by the names of both.
 */
#include "park/buildings/BuildingsSettings.h"

#include "engine/base/FindIn.h"

namespace park {

NAMES(BuildingsSettings::StepType, Default, Progress, Final)
FIELDS(BuildingsSettings::CustomizationData, price, rating, sprite)
FIELDS(BuildingsSettings::StepData, name, stepType, backofficeId, status, customizationData)
FIELDS(BuildingsSettings::BuildingData, name, forceSave, steps)
FIELDS(BuildingsSettings, building)

const BuildingsSettings::StepData* BuildingsSettings::Find(const std::string& buildingName,
                                                           const std::string& step) const {
    const BuildingData* found = engine::FindIn(building, buildingName, &BuildingData::name);
    // An unknown building and an unknown step both give null. The pointer leads into the vectors
    // of these settings, so it must not be kept across a change to them.
    return found ? engine::FindIn(found->steps, step, &StepData::name) : nullptr;
}

}  // namespace park
