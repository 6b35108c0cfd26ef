#include <algorithm>

#include "park/ParkNames.h"
#include "park/buildings/BuildingInteract.h"
#include "park/buildings/LocationController.h"
#include "story/dialogue/UICharacterDialogueWindow.h"
#include "story/graph/SkipNode.h"

namespace story {

// The player is to find and tap buildings. Another step holds up the scene meanwhile, and ends when
// all were tapped or the time is up:
//
//     InteractFindObjectNode buildingNames gate, Duration -1, skipNodes search
//     search: wait 600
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
        if (touched) {
            waitForClick.push_back(name);
            touched->OnTapped.Add(this, [this, name] { std::erase(waitForClick, name); });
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
