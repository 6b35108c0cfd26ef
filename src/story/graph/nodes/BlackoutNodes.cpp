#include "story/graph/TimedNode.h"
#include "ui/screen/IGameScreen.h"

namespace story {

static ui::UIBlackoutScreen* Blackout() {
    ui::IGameScreen* screen = ui::IGameScreen::Find();
    return screen ? screen->BlackoutScreen() : nullptr;
}

// It gets dark, and a line says how much time has passed.
class BlackoutScreenNode : public TimedNode {
    REFLECTED(TimedNode)

    std::string TextKey;

    void Start() override {
        TimedNode::Start();
        if (ui::UIBlackoutScreen* blackout = Blackout()) {
            closing = blackout->animDuration;
            blackout->Show(TextKey);
        }
    }
    bool IsOver() override { return _endTime + closing < engine::Time::Now(); }

private:
    float closing = 0;
};

FIELDS(BlackoutScreenNode, TextKey)

// It gets light again; also when that is skipped, or the park would stay dark.
class HideBlackoutScreenNode : public WaitNode {
    REFLECTED(WaitNode)

    void Start() override {
        ActionNode::Start();
        Hide();
    }
    bool IsOver() override { return !IsDark(); }
    void ForceFinish() override {
        ActionNode::ForceFinish();
        Hide();
    }

private:
    static bool IsDark() { return Blackout() && Blackout()->Object().IsActive(); }
    static void Hide() {
        if (IsDark()) {
            Blackout()->Hide();
        }
    }
};

FIELDS(HideBlackoutScreenNode)

}  // namespace story
