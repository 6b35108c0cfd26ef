#pragma once

#include <string>

#include "engine/canvas/Canvas.h"

namespace ui {

enum class CanvasRenderMode { ScreenSpaceOverlay, ScreenSpaceCamera };

// How the canvas of all windows is drawn while a window shows things of the world before or behind
// itself.
struct CanvasRendererMode {
    REFLECTED()
    std::string id;
    CanvasRenderMode mode = CanvasRenderMode::ScreenSpaceCamera;
    std::string sortingLayerName = "Default";
    int orderLayer = 0;
    int planeDistance = 0;

    void Apply(engine::Canvas& canvas, engine::Camera* camera);
    void Revert();

private:
    // As the canvas was before.
    engine::Ref<engine::Canvas> m_Canvas;
    engine::Ref<engine::Camera> camera;
    std::string m_SortingLayer;
    int m_SortingOrder = 0;
    float m_PlaneDistance = 0;
};

}  // namespace ui
