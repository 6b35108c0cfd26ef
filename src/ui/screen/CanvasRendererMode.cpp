#include "ui/screen/CanvasRendererMode.h"

#include <utility>

namespace ui {

NAMES(CanvasRenderMode, ScreenSpaceOverlay, ScreenSpaceCamera)
FIELDS(CanvasRendererMode, id, mode, sortingLayerName, orderLayer, planeDistance)

void CanvasRendererMode::Apply(engine::Canvas& canvas, engine::Camera* newCamera) {
    m_Canvas = &canvas;
    camera = std::exchange(canvas.camera,
                           mode == CanvasRenderMode::ScreenSpaceCamera ? newCamera : nullptr);
    m_SortingLayer = std::exchange(canvas.sortingLayer, sortingLayerName);
    m_SortingOrder = std::exchange(canvas.order, orderLayer);
    m_PlaneDistance = std::exchange(canvas.planeDistance, static_cast<float>(planeDistance));
    canvas.Fit();
}

void CanvasRendererMode::Revert() {
    if (m_Canvas) {
        m_Canvas->camera = camera;
        m_Canvas->sortingLayer = m_SortingLayer;
        m_Canvas->order = m_SortingOrder;
        m_Canvas->planeDistance = m_PlaneDistance;
        m_Canvas->Fit();
        m_Canvas = nullptr;
    }
}

}  // namespace ui
