#include <algorithm>

#include "core/util/Settings.h"
#include "engine/base/Format.h"
#include "park/stalls/BuildManager.h"
#include "park/stalls/BusinessSettings.h"
#include "story/graph/ActionNode.h"

// What scenes do with stalls.

namespace park {

static std::string FaultOfStall(const std::string& name) {
    auto* stalls = core::Settings::Find<BusinessSettings>();
    auto isIt = [&](const BusinessItem* stall) { return stall->id == name; };
    return !stalls || std::ranges::any_of(stalls->businessList, isIt)
               ? ""
               : engine::Format("BusinessSettings.asset has no stall \"{0}\"", name);
}

// Somebody brings one.
class BusinessBuildNode : public story::InstantNode {
    REFLECTED(story::InstantNode)

    std::string BusinessName;
    int ZoneId = 0;

    void Apply() override { BuildManager::Instance()->ForceBuild(BusinessName, ZoneId); }
    std::string Fault() const { return FaultOfStall(BusinessName); }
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
    std::string Fault() const { return FaultOfStall(BusinessName); }
};

FIELDS(BusinessBuildNode, BusinessName, ZoneId)
FIELDS(IncreaseBusinessLevelActionNode, BusinessName, Level)

}  // namespace park
