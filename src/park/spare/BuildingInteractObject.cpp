#include "park/characters/IdleObject.h"

namespace park {

// What somebody does at some buildings, for files that list it.
class BuildingInteractObject : public core::Node {
    REFLECTED(core::Node)

    std::vector<std::string> targets;  // the buildings
    engine::Ref<IdleObject> actionStage;
};

FIELDS(BuildingInteractObject, targets, actionStage)

}  // namespace park
