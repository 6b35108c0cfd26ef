#include "park/stalls/BuildManager.h"
#include "story/graph/ActionNode.h"

// What scenes do with stalls.

namespace park {

// Somebody brings one.
class BusinessBuildNode : public story::InstantNode {
    REFLECTED(story::InstantNode)

    std::string BusinessName;
    int ZoneId = 0;

    void Apply() override { BuildManager::Instance()->ForceBuild(BusinessName, ZoneId); }
};

class IncreaseBusinessLevelActionNode : public story::InstantNode {
    REFLECTED(story::InstantNode)

    std::string BusinessName;
    int Level = 1;  // so many more

    void Apply() override {
        if (BusinessItem* item = BuildManager::Instance()->GetItemById(BusinessName)) {
            item->SetLevel(item->CurrentLevel + Level);
            if (item->BusinessBuilding) {
                item->BusinessBuilding->Settle();
            }
        }
    }
};

FIELDS(BusinessBuildNode, BusinessName, ZoneId)
FIELDS(IncreaseBusinessLevelActionNode, BusinessName, Level)

}  // namespace park
