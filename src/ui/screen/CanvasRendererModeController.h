#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/data/DataAsset.h"
#include "engine/scene/Component.h"
#include "ui/screen/CanvasRendererMode.h"

namespace ui {

class CanvasRendererModeSettings : public engine::DataAsset {
    REFLECTED(engine::DataAsset)
    std::vector<CanvasRendererMode> modes;
};

// Draws the canvas of all windows in another way for a while; one way at a time.
class CanvasRendererModeController : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<CanvasRendererModeSettings> settings;

    // Null while the canvas is as usual.
    const CanvasRendererMode* CurrentMode() const { return currentMode ? &*currentMode : nullptr; }

    // Nothing while another mode is applied, or when there is none of that name.
    virtual void ApplyMode(const std::string& id, engine::Camera* camera);
    virtual void RevertMode();

private:
    std::optional<CanvasRendererMode> currentMode;
};

}  // namespace ui
