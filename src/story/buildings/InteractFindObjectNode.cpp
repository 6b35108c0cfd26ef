#include <algorithm>

#include "park/ParkNames.h"
#include "park/buildings/BuildingInteract.h"
#include "park/buildings/BuildingInteractEventModifier.h"
#include "park/buildings/LocationController.h"
#include "story/dialogue/UICharacterDialogueWindow.h"
#include "story/graph/SkipNode.h"

namespace story {

// The player is to find and tap buildings. Other steps of the scene wait for that, and end when all
// were tapped or the time is up: "sign: ..." is such a step, and skipNodes names it.
class InteractFindObjectNode : public SkipNode {
    REFLECTED(SkipNode)

    std::vector<park::BuildingName> buildingNames;

    void Start() override {
        SkipNode::Start();
        SetDimmed(false);
        waitForClick.clear();
        for (const std::string& name : buildingNames) {
            WaitFor(name);
        }
    }
    bool IsOver() override { return waitForClick.empty() || SkipNode::IsOver(); }
    void Finish() override {
        SkipNode::Finish();
        SetDimmed(true);
    }
    void ForceFinish() override {
        SkipNode::ForceFinish();
        SetDimmed(true);
    }

private:
    void WaitFor(const std::string& name) {
        const park::Building* building = park::LocationController::Find(name);
        auto* touched = building && building->Object
                            ? building->Object->Object().FindAbove<park::BuildingInteract>()
                            : nullptr;
        auto* tapped =
            touched ? dynamic_cast<park::BuildingInteractEventModifier*>(touched->modifier.Get())
                    : nullptr;
        if (tapped) {
            waitForClick.push_back(name);
            tapped->m_event.Add(this, [this, name] { std::erase(waitForClick, name); });
        }
    }

    // What lies behind those who speak.
    static void SetDimmed(bool dimmed) {
        if (UICharacterDialogueWindow* talk = UICharacterDialogueWindow::Find()) {
            talk->PauseCutScene(!dimmed);
        }
    }

    std::vector<std::string> waitForClick;
};

FIELDS(InteractFindObjectNode, buildingNames)

}  // namespace story
