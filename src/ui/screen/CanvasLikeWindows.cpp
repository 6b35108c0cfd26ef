#include "engine/canvas/Canvas.h"
#include "ui/windows/UIMainController.h"

namespace ui {

// Gives a scene's own canvas the scale of the windows, which isn't the usual one on wide screens.
// One that is `inWorld` is seen by the main camera, so it lies among the things of the scene.
class CanvasLikeWindows : public engine::Component {
    REFLECTED(engine::Component)

    bool inWorld = false;

    void WhenCreated() override { Follow(); }
    void EachStep() override { Follow(); }

private:
    void Follow() {
        engine::Canvas& canvas = Object().Need<engine::Canvas>();
        if (inWorld && !canvas.camera) {
            canvas.camera = engine::Camera::Main();
        }
        UIMainController* windows = UIMainController::Instance();
        if (windows && windows->canvas) {
            canvas.match = windows->canvas->match;
        }
    }
};

FIELDS(CanvasLikeWindows, inWorld)

}  // namespace ui
