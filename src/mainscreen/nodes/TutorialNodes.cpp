#include "game/FUEController.h"
#include "mainscreen/lessons/UIGameFUEWindow.h"
#include "story/graph/ActionNode.h"
#include "ui/windows/UIMainController.h"

// Tutorials that a scene begins and ends.

namespace mainscreen {

class ShowFueNode : public story::ActionNode {
    REFLECTED(story::ActionNode)

    std::string stageName;
    bool shouldWaitForFinish = false;

    void Start() override {
        ActionNode::Start();
        // Without the tutorial there is nothing to wait for.
        if (!ShowFUE() || !shouldWaitForFinish) {
            Finish();
        } else {
            ui::Window<UIGameFUEWindow>()->OnFUEComplete.Add(this, &ShowFueNode::Finish);
        }
    }
    void Finish() override {
        ActionNode::Finish();
        if (auto* window = ui::MadeWindow<UIGameFUEWindow>()) {
            window->OnFUEComplete.Remove(this, &ShowFueNode::Finish);
        }
    }
    // It is shown all the same, once.
    void ForceFinish() override {
        const bool wasShown = IsRunningAtAll() || IsCompleted();
        ActionNode::ForceFinish();
        if (!wasShown) {
            ShowFUE();
        }
    }

protected:
    // False when nothing is shown.
    virtual bool ShowFUE() { return UIGameFUEWindow::Show(stageName); }
};

// Waits for its turn among the windows.
class ShowFueInQueNode : public ShowFueNode {
    REFLECTED(ShowFueNode)

    bool checkSave = false;  // only for players who haven't been shown it yet

protected:
    bool ShowFUE() override {
        if (checkSave && game::FUEController::IsFUEScheduled(stageName)) {
            return false;
        }
        const bool isShown = UIGameFUEWindow::Show(stageName, UIGameFUEWindow::Turn::InQueue);
        if (isShown) {
            game::FUEController::ScheduleFUE(stageName);
        }
        return isShown;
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

FIELDS(ShowFueNode, stageName, shouldWaitForFinish)
FIELDS(ShowFueInQueNode, checkSave)
FIELDS(HalloweenShowFueNode, _eventId)
FIELDS(DiceShowFueNode)
FIELDS(HideFueNode, stageName)

}  // namespace mainscreen
