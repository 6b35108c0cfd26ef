#include "events/EventController.h"
#include "events/shops/ShopEventItem.h"
#include "events/shops/ShopEventPart.h"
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
class HalloweenShowFueNode : public ShowFueInQueNode {
    REFLECTED(ShowFueInQueNode)

    std::string _eventId;

protected:
    bool ShowFUE() override {
        auto* event = events::EventController::Find<events::ShopEventItem>(_eventId);
        const auto* sells = event ? event->GetPart<events::ShopEventPart>() : nullptr;
        if (sells && sells->TotalBoughtProducts() > 0) {
            event->ShowPopup();
        }
        return sells && sells->TotalBoughtProducts() == 0 && ShowFueInQueNode::ShowFUE();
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
