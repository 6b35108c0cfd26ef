#include "engine/input/HitTest.h"

#include <algorithm>
#include <cmath>
#include <optional>
#include <ranges>
#include <tuple>

#include "engine/canvas/Canvas.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/ClipArea.h"
#include "engine/canvas/Graphic.h"
#include "engine/draw/Camera.h"
#include "engine/draw/SortingLayers.h"
#include "engine/input/TouchTarget.h"
#include "engine/scene/World.h"

namespace engine {

namespace {

// From the units of the world, as an element has them, to pixels.
Matrix WorldToScreen(const SceneObject& element) {
    const Canvas* canvas = element.FindAbove<Canvas>();
    const Camera* camera = canvas ? canvas->Root().camera.Get() : nullptr;
    return camera ? camera->ToScreen() : Matrix();
}

// The point of a flat element that is seen there; none when it has no size.
std::optional<Vec2> PointSeenAt(Vec2 place, const Matrix& toScreen) {
    Vec2 x = toScreen.x.Flat();
    Vec2 y = toScreen.y.Flat();
    Vec2 way = place - toScreen.origin.Flat();
    float area = x.x * y.y - x.y * y.x;
    if (std::abs(area) < 1e-9f) {
        return std::nullopt;
    }
    return Vec2{way.x * y.y - way.y * y.x, x.x * way.y - x.y * way.x} / area;
}

// Looks for the front graphic of one canvas at a place on the screen.
class CanvasSearch {
public:
    CanvasSearch(const Canvas& canvas, Vec2 place)
        : canvas(canvas), worldToScreen(WorldToScreen(canvas.Object())), place(place) {}

    SceneObject* Find() const {
        const SceneObject* above = canvas.Object().Parent();
        return FindIn(canvas.Object(), !above || CanvasGroup::Above(*above).touchable);
    }

private:
    // What is drawn last lies in front: the last child's last child.
    SceneObject* FindIn(SceneObject& object, bool touchable) const {
        if (!object.IsOn() || object.Gone()) {
            return nullptr;
        }
        bool clips = false;
        for (auto& component : object.Components()) {
            if (auto* inner = As<Canvas>(*component)) {
                if (!inner->TakesPart() || (inner->ownSorting && inner != &canvas)) {
                    return nullptr;
                }
            } else if (!component->TakesPart()) {
                continue;
            } else if (auto* group = As<CanvasGroup>(*component)) {
                touchable = group->touchable && (group->ignoreParents || touchable);
            } else if (As<ClipArea>(*component)) {
                clips = true;
            }
        }
        std::optional<Vec2> point = PointIn(object);
        for (auto& child : object.Children() | std::views::reverse) {
            if (SceneObject* found = clips && !point ? nullptr : FindIn(*child, touchable)) {
                return found;
            }
        }
        return touchable && point && HasGraphicAt(object, *point) ? &object : nullptr;
    }

    // None when it lies elsewhere.
    std::optional<Vec2> PointIn(const SceneObject& object) const {
        if (!object.Rect()) {
            return std::nullopt;
        }
        std::optional<Vec2> point = PointSeenAt(place, worldToScreen * object.ToWorld());
        return point && object.Rect()->LocalRect().Contains(*point) ? point : std::nullopt;
    }

    static bool HasGraphicAt(const SceneObject& object, Vec2 point) {
        return std::ranges::any_of(object.Components(), [point](auto& component) {
            auto* graphic = As<Graphic>(*component);
            return graphic && graphic->TakesPart() && graphic->touchable && graphic->IsHit(point);
        });
    }

    const Canvas& canvas;
    Matrix worldToScreen;
    Vec2 place;
};

// Those that are drawn apart from others, in the reverse of the painter's order.
std::vector<Canvas*> CanvasesFromFront() {
    std::vector<Canvas*> canvases = World::Current().All<Canvas>();
    std::erase_if(canvases, [](const Canvas* canvas) {
        const Canvas& root = canvas->Root();
        bool isShown = canvas->TakesPart() && (!root.camera || root.camera->TakesPart());
        return !isShown || (canvas != &root && !canvas->ownSorting);
    });
    std::ranges::sort(canvases, std::ranges::greater(), [](const Canvas* canvas) {
        const Canvas& root = canvas->Root();
        return std::tuple(!root.camera, root.camera ? root.camera->order : 0,
                          SortingLayers::Number(canvas->sortingLayer), canvas->order,
                          -root.Object().WorldPosition().z, canvas->Serial());
    });
    return canvases;
}

SceneObject* TargetAt(Vec2 place) {
    World& world = World::Current();
    std::vector<TouchTarget*> targets = world.All<TouchTarget>();
    std::vector<Camera*> cameras = world.All<Camera>();
    std::ranges::stable_sort(cameras, std::ranges::greater(), &Camera::order);
    for (const Camera* camera : cameras) {
        Ray ray{camera->ToWorld(place)};
        TouchTarget::Touched nearest;
        for (const TouchTarget* target : targets) {
            if (camera->TakesPart() && target->TakesPart() &&
                camera->Sees(target->Object().layer)) {
                TouchTarget::Touched touched = target->Touch(ray);
                bool nearer = !nearest.object || touched.distance < nearest.distance;
                nearest = touched.object && nearer ? touched : nearest;
            }
        }
        if (nearest.object) {
            return nearest.object;
        }
    }
    return nullptr;
}

}  // namespace

SceneObject* InterfaceAt(Vec2 place) {
    for (const Canvas* canvas : CanvasesFromFront()) {
        if (SceneObject* found = CanvasSearch(*canvas, place).Find()) {
            return found;
        }
    }
    return nullptr;
}

SceneObject* ObjectAt(Vec2 place) {
    SceneObject* element = InterfaceAt(place);
    return element ? element : TargetAt(place);
}

Vec2 PlaceOnScreen(const RectTransform& element) {
    Matrix toScreen = WorldToScreen(element.Object()) * element.Object().ToWorld();
    return toScreen.Point(element.LocalRect().Centre()).Flat();
}

Vec2 PlaceOn(const RectTransform& element, Vec2 screenPlace) {
    Matrix toScreen = WorldToScreen(element.Object()) * element.Object().ToWorld();
    return PointSeenAt(screenPlace, toScreen).value_or(Vec2());
}

}  // namespace engine
