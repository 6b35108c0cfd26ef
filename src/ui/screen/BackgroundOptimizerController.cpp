#include "ui/screen/BackgroundOptimizer.h"
#include "ui/windows/UIMainController.h"

namespace ui {

// Turns it on with the first window over the base screen, and off after the last. A window through
// which the player watches the park has a BackgroundOptimizerDisabler.
class BackgroundOptimizerController : public BackgroundOptimizer {
    REFLECTED(BackgroundOptimizer)

    void WhenCreated() override {
        BackgroundOptimizer::WhenCreated();
        UIMainController::OnWindowOpened.Add(this, &BackgroundOptimizerController::OnWindowOpened);
    }

    // Windows that are removed while they are open never say that they closed.
    void EachStep() override {
        BackgroundOptimizer::EachStep();
        UIMainController* manager = UIMainController::Instance();
        if (IsOn() && manager && manager->IsEmptyQuenue()) {
            TurnOff(engine::Callbacks::Skip);
        }
    }

private:
    // Below a level the park's rests: it would take the level's camera for its own.
    void OnWindowOpened(UIBaseWindow& window) {
        bool isFirst = UIMainController::Instance()->ActiveWindowsCount() == 2;
        if (TakesPart() && isFirst && !window.PreventQueue()) {
            TurnOn(engine::Callbacks::Skip);
        }
    }
};

FIELDS(BackgroundOptimizerController)

// While it is there, the world behind it stays alive.
class BackgroundOptimizerDisabler : public engine::Component {
    REFLECTED(engine::Component)

    void WhenEnabled() override {
        stopped = BackgroundOptimizer::Instance();
        if (stopped) {
            stopped->Disable();
        }
    }

    void WhenDisabled() override {
        if (stopped) {
            stopped->Enable();
        }
    }

private:
    engine::Ref<BackgroundOptimizer> stopped;
};

FIELDS(BackgroundOptimizerDisabler)

}  // namespace ui
