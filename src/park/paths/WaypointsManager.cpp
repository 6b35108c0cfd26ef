/*
 * Finds a net of paths by its asset name, the first match in the list winning, and sets the
 * disabled flag of its named points. DisablePoint goes through GetSystem, so an unknown net is
 * logged there and nothing changes.
 */
#include "park/paths/WaypointsManager.h"

#include "engine/base/Log.h"

namespace park {

FIELDS(WaypointsArraySO, array)

WaypointPathfinder* WaypointsManager::GetSystem(const std::string& name) const {
    if (dataBase) {
        for (WaypointPathfinder* paths : dataBase->array) {
            if (paths && paths->AssetName() == name) {
                return paths;
            }
        }
    }
    engine::Log::Error("WaypointsDataBase does not contains [{0}] pathfinder.", name);
    return nullptr;
}

void WaypointsManager::DisablePoint(const std::string& system, const std::string& name,
                                    bool state) const {
    if (WaypointPathfinder* paths = GetSystem(system)) {
        // `state` is the disabled flag itself: true disables the point, false enables it again.
        paths->GetNamedPoint(name).disabled = state;
    }
}

void WaypointsManager::Reset() const {
    for (WaypointPathfinder* paths : dataBase->array) {
        paths->Init();
    }
}

}  // namespace park
