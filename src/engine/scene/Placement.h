#pragma once

#include <string>
#include <vector>

#include "engine/data/Outline.h"
#include "engine/scene/SceneObject.h"

namespace engine {

// The clauses of a scene file that say where an object is: "at top 0 -40", "size 320 120".
bool IsPlacement(const OutlineClause& clause);

// All of an object's at once, since some rest on others whatever their order.
void PlaceObject(SceneObject& object, const std::vector<OutlineClause>& clauses,
                 const std::string& file, int line);

}  // namespace engine
