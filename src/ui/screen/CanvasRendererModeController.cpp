/*
 * Looks up a mode by id, keeps a copy of it and has that copy change the canvas, then lets the
 * same copy undo it. The second class also stops the BackgroundOptimizer for as long as a mode is
 * applied.
 */
#include "ui/screen/CanvasRendererModeController.h"

#include "engine/base/FindIn.h"
#include "ui/screen/BackgroundOptimizer.h"
#include "ui/windows/UIMainController.h"

namespace ui {

FIELDS(CanvasRendererModeSettings, modes)
FIELDS(CanvasRendererModeController, settings)

void CanvasRendererModeController::ApplyMode(const std::string& id, engine::Camera* camera) {
    if (currentMode || !settings) {
        return;
    }
    if (auto* mode = engine::FindIn(settings->modes, id, &CanvasRendererMode::id)) {
        // Apply works on the copy, so what it remembers of the canvas never gets into the shared
        // settings.
        currentMode = *mode;
        currentMode->Apply(UIMainController::Instance()->Canvas(), camera);
    }
}

void CanvasRendererModeController::RevertMode() {
    if (currentMode) {
        currentMode->Revert();
        currentMode.reset();
    }
}

// Whoever shows the world among the windows wants to see it live.
class CanvasRendererModeControllerWithBackOptimizer : public CanvasRendererModeController {
    REFLECTED(CanvasRendererModeController)

    void ApplyMode(const std::string& id, engine::Camera* camera) override {
        CanvasRendererModeController::ApplyMode(id, camera);
        // The base may have found no mode, and then the optimizer runs on. A second call finds
        // `stopped` set, so one Disable is matched by one Enable.
        if (CurrentMode() && !stopped) {
            stopped = BackgroundOptimizer::Instance();
            if (stopped) {
                stopped->Disable();
            }
        }
    }

    void RevertMode() override {
        CanvasRendererModeController::RevertMode();
        if (stopped) {
            stopped->Enable();
            stopped = nullptr;
        }
    }

private:
    engine::Ref<BackgroundOptimizer> stopped;
};

FIELDS(CanvasRendererModeControllerWithBackOptimizer)

}  // namespace ui
