/*
 * Finds the object under a place on the screen. Canvases are searched from the front one to the
 * back one, each by a walk through its tree that tries children before their parent, and the first
 * hit wins; only when no canvas has one is a ray sent through the cameras to the touch targets.
 * Places are compared in an element's own units, by solving its matrix backwards. The same walk,
 * made with an eye instead of a finger, tells what hinders a press.
 */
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
#include "engine/canvas/Image.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Display.h"
#include "engine/draw/SortingLayers.h"
#include "engine/input/TouchTarget.h"
#include "engine/scene/World.h"

namespace engine {

namespace {

// From the units of the world, as an element has them, to pixels.
Matrix WorldToScreen(const SceneObject& element) {
    const Canvas* canvas = element.FindAbove<Canvas>();
    // The root's camera counts for nested canvases too. Without one the units of the world are
    // taken as pixels.
    const Camera* camera = canvas ? canvas->Root().camera.Get() : nullptr;
    return camera ? camera->ToScreen() : Matrix();
}

// The point of a flat element that is seen there; none when it has no size.
std::optional<Vec2> PointSeenAt(Vec2 place, const Matrix& toScreen) {
    Vec2 x = toScreen.x.Flat();
    Vec2 y = toScreen.y.Flat();
    Vec2 way = place - toScreen.origin.Flat();
    // Splits the way from the origin into so much of x and so much of y. With x (2, 0), y (0, 4),
    // origin (10, 10) and place (14, 18), the way is (4, 8) and the area 8, which gives (2, 2). An
    // area near zero, as of an element scaled to nothing, has no answer.
    float area = x.x * y.y - x.y * y.x;
    if (std::abs(area) < 1e-9f) {
        return std::nullopt;
    }
    return Vec2{way.x * y.y - way.y * y.x, x.x * way.y - x.y * way.x} / area;
}

// An eye also stops at a picture that fills the screen, though touches may go through it.
enum class By { Finger, Eye };

// Looks for the front graphic of one canvas at a place on the screen.
class CanvasSearch {
public:
    CanvasSearch(const Canvas& canvas, Vec2 place, By by)
        : canvas(canvas), worldToScreen(WorldToScreen(canvas.Object())), place(place), by(by) {}

    SceneObject* Find() const {
        const SceneObject* above = canvas.Object().Parent();
        // Starts with the groups above the canvas only, as FindIn adds those on the canvas itself.
        return FindIn(canvas.Object(), above ? CanvasGroup::Above(*above) : CanvasGroup::Sum());
    }

private:
    // What is drawn last lies in front: the last child's last child.
    SceneObject* FindIn(SceneObject& object, CanvasGroup::Sum groups) const {
        if (!object.IsOn() || object.Gone()) {
            return nullptr;
        }
        bool clips = false;
        for (auto& component : object.Components()) {
            if (auto* inner = As<Canvas>(*component)) {
                // A nested canvas that sorts itself is left to its own search, or it would be
                // found at the depth of the one around it. The canvas being searched is let
                // through.
                if (!inner->TakesPart() || (inner->ownSorting && inner != &canvas)) {
                    return nullptr;
                }
            } else if (!component->TakesPart()) {
                continue;
            } else if (auto* group = As<CanvasGroup>(*component)) {
                // The sum is passed by value, so a group counts for this object and what is below
                // it, not for its siblings.
                groups = group->ignoreParents ? CanvasGroup::Sum() : groups;
                groups.touchable = groups.touchable && group->touchable;
                groups.alpha *= group->alpha;
            } else if (As<ClipArea>(*component)) {
                clips = true;
            }
        }
        std::optional<Vec2> point = PointIn(object);
        for (auto& child : object.Children() | std::views::reverse) {
            // Outside a clip area the children aren't even tried, as they can't be seen there.
            if (SceneObject* found = clips && !point ? nullptr : FindIn(*child, groups)) {
                return found;
            }
        }
        bool stops = point && ((groups.touchable && HasGraphicAt(object, *point)) ||
                               (by == By::Eye && FillsScreen(object, groups.alpha)));
        return stops ? &object : nullptr;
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

    // With a picture that nothing shines through.
    bool FillsScreen(const SceneObject& object, float alpha) const {
        constexpr float Solid = 0.95f;
        const Image* image = object.Get<Image>();
        // The alpha of picture and groups counts together: 0.97 times 0.97 is about 0.94, which is
        // not solid enough.
        if (!image || !image->TakesPart() || !image->Shown() || image->colour.a * alpha < Solid) {
            return false;
        }
        Vec2 screen = Display::Size();
        // The corners are tried a pixel further in, so rounding at the edge doesn't matter: on
        // 1920 by 1080 they run from (1, 1) to (1919, 1079). FindIn asks this only of an object
        // with a point, so it has a rect.
        return std::ranges::all_of(
            Rect{1, 1, screen.x - 2, screen.y - 2}.Corners(), [&](Vec2 corner) {
                std::optional<Vec2> point = PointSeenAt(corner, worldToScreen * object.ToWorld());
                return point && object.Rect()->LocalRect().Contains(*point);
            });
    }

    const Canvas& canvas;
    Matrix worldToScreen;
    Vec2 place;
    By by;
};

// Those that are drawn apart from others, in the reverse of the painter's order.
std::vector<Canvas*> CanvasesFromFront() {
    std::vector<Canvas*> canvases = World::Current().All<Canvas>();
    std::erase_if(canvases, [](const Canvas* canvas) {
        const Canvas& root = canvas->Root();
        bool isShown = canvas->TakesPart() && (!root.camera || root.camera->TakesPart());
        // A nested canvas without a sorting of its own is reached through the one above it.
        return !isShown || (canvas != &root && !canvas->ownSorting);
    });
    std::ranges::sort(canvases, std::ranges::greater(), [](const Canvas* canvas) {
        const Canvas& root = canvas->Root();
        // Compared from the left: no camera lies before any camera, then come the camera's order,
        // the layer, the canvas's order and the smaller z of the root. The serial number decides
        // between equals, so the result doesn't depend on how they were listed.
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
        // A camera in front wins with whatever it hits, even if one behind it has a nearer target.
        // Distances are only compared within one camera.
        if (nearest.object) {
            return nearest.object;
        }
    }
    return nullptr;
}

}  // namespace

static SceneObject* FrontOfInterface(Vec2 place, By by) {
    for (const Canvas* canvas : CanvasesFromFront()) {
        if (SceneObject* found = CanvasSearch(*canvas, place, by).Find()) {
            return found;
        }
    }
    return nullptr;
}

SceneObject* InterfaceAt(Vec2 place) {
    return FrontOfInterface(place, By::Finger);
}

SceneObject* ObjectAt(Vec2 place) {
    SceneObject* element = InterfaceAt(place);
    return element ? element : TargetAt(place);
}

std::string WhatHinders(const SceneObject& element) {
    if (!IsOnScreen(*element.Rect())) {
        return "it lies outside the screen";
    }
    const SceneObject* front = FrontOfInterface(PlaceOnScreen(*element.Rect()), By::Eye);
    // What lies below the element in the tree doesn't hinder: the label of a button is part of it.
    if (front == &element || (front && front->IsBelow(&element))) {
        return "";
    }
    return front ? front->Path() + " lies over it" : "it takes no touch there";
}

Vec2 PlaceOnScreen(const RectTransform& element) {
    Matrix toScreen = WorldToScreen(element.Object()) * element.Object().ToWorld();
    return toScreen.Point(element.LocalRect().Centre()).Flat();
}

bool IsOnScreen(const RectTransform& element) {
    Vec2 screen = Display::Size();
    return Rect{0, 0, screen.x, screen.y}.Contains(PlaceOnScreen(element));
}

Vec2 PlaceOn(const RectTransform& element, Vec2 screenPlace) {
    Matrix toScreen = WorldToScreen(element.Object()) * element.Object().ToWorld();
    // The place may lie outside the element. An element without size on the screen gives (0, 0).
    return PointSeenAt(screenPlace, toScreen).value_or(Vec2());
}

}  // namespace engine
