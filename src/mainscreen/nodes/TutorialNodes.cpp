#include "game/FUEController.h"
#include "mainscreen/lessons/UIGameFUEWindow.h"
#include "mainscreen/nodes/ShowFueNode.h"
#include "ui/windows/UIMainController.h"

// Tutorials that a scene begins and ends.

namespace mainscreen {

// Waits for its turn: until the scene is over, unless that waits for it, and among the windows.
class ShowFueInQueNode : public ShowFueNode {
    REFLECTED(ShowFueNode)

    bool checkSave = false;   // only for players who haven't been shown it yet
    bool afterLevel = false;  // when they come back from the next one, with a star to spend

protected:
    bool ShowFUE() override {
        if (afterLevel) {
            game::FUEController::ScheduleFUE(stageName);
            return false;
        }
        return !(checkSave && game::FUEController::IsFUEScheduled(stageName)) &&
               UIGameFUEWindow::Show(stageName, shouldWaitForFinish
                                                    ? UIGameFUEWindow::Turn::InScene
                                                    : UIGameFUEWindow::Turn::InQueue);
    }
};

// For players who have bought nothing yet in the shop of an event; others see the event.
class HalloweenShowFueNode : public ShowFueNode {
    REFLECTED(ShowFueNode)

    std::string _eventId;

protected:
    bool ShowFUE() override {
        // Awaits ShopEventPart: that of the event of this id tells TotalBoughtProducts. 0: as the
        // base does; more: ShowPopup() of the event, and false. No such event or part: false.
        return false;
    }
};

class DiceShowFueNode : public ShowFueNode {
    REFLECTED(ShowFueNode)
};

class HideFueNode : public story::InstantNode {
    REFLECTED(story::InstantNode)

    std::string stageName;

    void Apply() override {
        if (auto* window = ui::MadeWindow<UIGameFUEWindow>()) {
            window->UnloadFUE();
        }
    }
};

FIELDS(ShowFueInQueNode, checkSave, afterLevel)
FIELDS(HalloweenShowFueNode, _eventId)
FIELDS(DiceShowFueNode)
FIELDS(HideFueNode, stageName)

}  // namespace mainscreen
