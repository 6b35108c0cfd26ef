#pragma once

#include <string>
#include <vector>

#include "park/paths/WaypointPathfinder.h"

namespace park {

// The nets of paths of one scene of the park.
class WaypointsArraySO : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    engine::Refs<WaypointPathfinder> array;
};

// Finds them by their names.
class WaypointsManager {
public:
    explicit WaypointsManager(WaypointsArraySO* dataBase) : dataBase(dataBase) {}

    WaypointPathfinder* GetSystem(const std::string& name) const;  // null, and said in the log
    // Throws when that net has no such point.
    void DisablePoint(const std::string& system, const std::string& name, bool state) const;
    void Reset() const;

private:
    engine::Ref<WaypointsArraySO> dataBase;
};

}  // namespace park
