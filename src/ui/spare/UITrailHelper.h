#pragma once

#include "engine/scene/SceneObject.h"
#include "ui/spare/CanvasData.h"

namespace ui {

// Shows and hides the trail of something that flies. Meanwhile what it flies with can be drawn
// apart, above other windows.
class UITrailHelper : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::SceneObject> trail;
    engine::Ref<engine::SceneObject> parent;
    CanvasData canvasData;

    void UpdateTrail(bool enable);

    void WhenDestroyed() override { RemoveCanvas(); }

private:
    void RemoveCanvas();

    engine::Ref<engine::Canvas> _canvas;  // of the parent
};

}  // namespace ui
