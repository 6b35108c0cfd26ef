#include "engine/motion/Trail.h"
#include "engine/scene/SceneObject.h"

namespace ui {

// Puts a renderer into its place among the others when it starts.
class RendererSortLayer : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::Renderer> renderer;
    std::string sortingLayerName = "Default";
    int sortingOrder = 0;

    void WhenStarted() override {
        renderer->sortingLayer = sortingLayerName;
        renderer->order = sortingOrder;
    }
};

// The same for the trail on its own object.
class TrailSortLayer : public engine::Component {
    REFLECTED(engine::Component)
    std::string LayerName = "Particles";

    void WhenStarted() override { Object().Need<engine::Trail>().sortingLayer = LayerName; }
};

FIELDS(RendererSortLayer, renderer, sortingLayerName, sortingOrder)
FIELDS(TrailSortLayer, LayerName)

}  // namespace ui
