#pragma once

#include <string>

#include "engine/base/Meaning.h"

namespace park {

class BaseCharacter;
class Building;
struct WaypointData;

// What scenes call by its name in the park. A slip is reported where it stands.
using PersonName = engine::Name<BaseCharacter>;  // of CharacterDataBase.asset
using PlaceName = engine::Name<WaypointData>;    // a named point of the paths
using BuildingName = engine::Name<Building>;     // of BuildingsSettings.asset

engine::Meaning FindNamed(BaseCharacter*, std::string_view name, std::string_view saidBy);
engine::Meaning FindNamed(WaypointData*, std::string_view name, std::string_view saidBy);
engine::Meaning FindNamed(Building*, std::string_view name, std::string_view saidBy);

// What is wrong with a building's look, or with a sign over somebody's head; "" when it is there.
std::string FaultOfLook(const std::string& building, const std::string& look);
std::string FaultOfEmotion(const std::string& name);

}  // namespace park
