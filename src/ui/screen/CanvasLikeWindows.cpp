#include "engine/canvas/Canvas.h"
#include "ui/windows/UIMainController.h"

namespace ui {

// Gives a scene's own canvas the scale of the windows, which isn't the usual one on wide screens.
class CanvasLikeWindows : public engine::Component {
    REFLECTED(engine::Component)

    void EachStep() override {
        UIMainController* windows = UIMainController::Instance();
        if (windows && windows->canvas) {
            Object().Get<engine::Canvas>()->match = windows->canvas->match;
        }
    }
};

FIELDS(CanvasLikeWindows)

}  // namespace ui
