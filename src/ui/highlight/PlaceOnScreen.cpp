#include "ui/highlight/PlaceOnScreen.h"

#include "engine/canvas/Canvas.h"

namespace ui {

using engine::Vec2;

static std::optional<engine::Rect> PlaceNow(const engine::SceneObject& element) {
    const engine::Canvas* canvas = element.FindAbove<engine::Canvas>();
    if (!element.IsActive() || !element.Rect() || !canvas) {
        return {};
    }
    const engine::Camera* camera = canvas->Root().camera;
    auto corners = element.Rect()->WorldCorners();
    Vec2 low = camera ? camera->ToScreen(corners[0]) : corners[0].Flat();
    Vec2 high = camera ? camera->ToScreen(corners[2]) : corners[2].Flat();
    return engine::Rect{low.x, low.y, high.x - low.x, high.y - low.y};
}

PlaceOnScreen PlaceOf(const engine::SceneObject* element) {
    return [seen = engine::Ref<const engine::SceneObject>(element)] {
        return seen ? PlaceNow(*seen) : std::nullopt;
    };
}

}  // namespace ui
