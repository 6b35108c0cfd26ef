#include "engine/draw/Painter.h"

#include <algorithm>
#include <tuple>
#include <vector>

#include "engine/canvas/Canvas.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/canvas/ClipArea.h"
#include "engine/canvas/Photo.h"
#include "engine/draw/Display.h"
#include "engine/draw/Renderer.h"
#include "engine/draw/SortingLayers.h"
#include "engine/scene/World.h"

namespace engine {

namespace {

Rect AreaOnScreen(const SceneObject& object, const Matrix& toScreen) {
    Vec2 low{INFINITY, INFINITY};
    Vec2 high = -low;
    for (Vec3 corner : object.Rect()->WorldCorners()) {
        Vec2 place = toScreen.Point(corner).Flat();
        low = {std::min(low.x, place.x), std::min(low.y, place.y)};
        high = {std::max(high.x, place.x), std::max(high.y, place.y)};
    }
    return {low.x, low.y, high.x - low.x, high.y - low.y};
}

// Something that has its own place in the order: a renderer or a canvas.
struct Layered {
    const Renderer* renderer = nullptr;
    const Canvas* canvas = nullptr;
    const Camera* camera = nullptr;  // that alone sees it
    int layer = 0;
    int order = 0;
    float depth = 0;
    std::int64_t serial = 0;

    friend bool operator<(const Layered& a, const Layered& b) {
        return std::tuple(a.layer, a.order, -a.depth, a.serial) <
               std::tuple(b.layer, b.order, -b.depth, b.serial);
    }
};

class WorldPainter {
public:
    WorldPainter(const World& world, DrawList& list) : world(world), list(list) {}

    void Paint() {
        AddCanvases();
        AddRenderers();
        std::sort(things.begin(), things.end());
        TakePhotos();
        std::vector<Camera*> cameras = world.All<Camera>();
        std::ranges::stable_sort(cameras, {}, &Camera::order);
        for (const Camera* camera : cameras) {
            if (camera->TakesPart()) {
                PaintSeenBy(camera);
            }
        }
        PaintSeenBy(nullptr);
    }

private:
    void AddCanvases() {
        for (const Canvas* canvas : world.All<Canvas>()) {
            const Canvas& root = canvas->Root();
            if (canvas->TakesPart() && (canvas == &root || canvas->ownSorting)) {
                things.push_back({.canvas = canvas,
                                  .camera = root.camera.Get(),
                                  .layer = SortingLayers::Number(canvas->sortingLayer),
                                  .order = canvas->order,
                                  .depth = root.Object().WorldPosition().z,
                                  .serial = canvas->Serial()});
            }
        }
    }

    void AddRenderers() {
        for (const Renderer* renderer : world.All<Renderer>()) {
            if (renderer->TakesPart() && !IsOnCanvas(renderer->Object())) {
                things.push_back({.renderer = renderer,
                                  .layer = SortingLayers::Number(renderer->sortingLayer),
                                  .order = renderer->order,
                                  .depth = renderer->Object().WorldPosition().z,
                                  .serial = renderer->Serial()});
            }
        }
    }

    // Only what lies on a canvas has rectangles above it.
    static bool IsOnCanvas(const SceneObject& object) {
        for (const SceneObject* above = &object; above; above = above->Parent()) {
            if (above->Rect()) {
                return above->FindAbove<Canvas>();
            }
        }
        return false;
    }

    // Before all else, which then hides them.
    void TakePhotos() {
        for (const Photo* photo : world.All<Photo>()) {
            if (photo->IsDue()) {
                PaintSeenBy(photo->camera, photo->cullingMask);
                list.TakePhoto(photo->image);
            }
        }
    }

    void PaintSeenBy(const Camera* camera) {
        PaintSeenBy(camera, camera ? camera->cullingMask : 0);
    }

    // Without a camera: the canvases that lie on the screen itself.
    void PaintSeenBy(const Camera* camera, int cullingMask) {
        Matrix toScreen = camera ? camera->ToScreen() : Matrix();
        Brush brush{.list = list,
                    .toScreen = toScreen,
                    .scale = toScreen.x.Length(),
                    .visible = {0, 0, Display::Size().x, Display::Size().y},
                    .worldToScreen = toScreen};
        for (const Layered& thing : things) {
            if (thing.renderer && (cullingMask >> thing.renderer->Object().layer & 1)) {
                PaintVisual(*thing.renderer, brush, toScreen);
            } else if (thing.canvas && thing.camera == camera) {
                PaintCanvas(*thing.canvas, brush, toScreen);
            }
        }
    }

    void PaintVisual(const Visual& visual, Brush& brush, const Matrix& toScreen) {
        brush.toScreen = toScreen * visual.Object().ToWorld();
        list.SetMaterial(visual.material.effect.empty() ? nullptr : &visual.material);
        list.SetBlend(Blend::Normal);
        visual.Paint(brush);
    }

    void PaintCanvas(const Canvas& canvas, Brush brush, const Matrix& toScreen) {
        brush.scale = canvas.ScaleFactor();
        if (const SceneObject* above = canvas.Object().Parent()) {
            brush.tint.a = CanvasGroup::Above(*above).alpha;
        }
        PaintTree(canvas.Object(), canvas, brush, toScreen);
    }

    void PaintTree(const SceneObject& object, const Canvas& canvas, Brush brush,
                   const Matrix& toScreen) {
        if (object.Gone() || !object.IsOn()) {
            return;
        }
        bool clips = false;
        for (auto& component : object.Components()) {
            if (auto* inner = As<Canvas>(*component)) {
                if (!inner->TakesPart() || (inner->ownSorting && inner != &canvas)) {
                    return;  // hidden, or it has a turn of its own
                }
            } else if (!component->TakesPart()) {
                continue;
            } else if (auto* group = As<CanvasGroup>(*component)) {
                brush.tint.a = group->alpha * (group->ignoreParents ? 1 : brush.tint.a);
            } else if (As<ClipArea>(*component)) {
                clips = true;
            }
        }
        for (auto& component : object.Components()) {
            auto* visual = As<Visual>(*component);
            if (visual && visual->TakesPart() && brush.tint.a > 0) {
                PaintVisual(*visual, brush, toScreen);
            }
        }
        if (clips) {
            brush.visible = list.PushClip(AreaOnScreen(object, toScreen));
        }
        for (auto& child : object.Children()) {
            PaintTree(*child, canvas, brush, toScreen);
        }
        if (clips) {
            list.PopClip();
        }
    }

    const World& world;
    DrawList& list;
    std::vector<Layered> things;
};

}  // namespace

static std::int64_t painted = 0;

void PaintWorld(const World& world, DrawList& list) {
    WorldPainter(world, list).Paint();
    ++painted;
}

std::int64_t PaintedFrames() {
    return painted;
}

}  // namespace engine
