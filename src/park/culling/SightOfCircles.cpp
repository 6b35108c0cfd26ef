/*
 * Works out circles around pictures and tells which circles overlap the camera's rectangle. The
 * first answers are stored when the sight is made, and each later look reports only those that
 * differ, by index.
 */
#include "park/culling/SightOfCircles.h"

#include <algorithm>

#include "engine/draw/Display.h"
#include "engine/draw/SpriteRenderer.h"
#include "engine/scene/SceneObject.h"

namespace park {

using engine::Vec2;

Circle Circle::Around(const std::vector<engine::SpriteRenderer*>& pictures) {
    // The box starts inside out, so the first corner sets both ends.
    Vec2 low{INFINITY, INFINITY};
    Vec2 high = -low;
    for (const engine::SpriteRenderer* picture : pictures) {
        for (Vec2 corner : picture->Area().Corners()) {
            Vec2 place = picture->Object().ToWorld().Point(corner).Flat();
            low = {std::min(low.x, place.x), std::min(low.y, place.y)};
            high = {std::max(high.x, place.x), std::max(high.y, place.y)};
        }
    }
    // Corners from (0, 0) to (6, 8) give the centre (3, 4) and the radius 5. Without pictures the
    // box would still be infinite.
    return pictures.empty() ? Circle() : Circle{(low + high) / 2, Distance(low, high) / 2};
}

SightOfCircles::SightOfCircles(engine::Camera* camera, std::vector<Circle> newCircles)
    : camera(camera), circles(std::move(newCircles)) {
    std::ranges::transform(circles, std::back_inserter(seen),
                           [this](const Circle& circle) { return IsInView(circle); });
}

bool SightOfCircles::IsInView(const Circle& circle) const {
    if (!camera) {
        return true;
    }
    Vec2 screen = engine::Display::Size();
    Vec2 half{camera->halfHeight * screen.x / screen.y, camera->halfHeight};
    Vec2 way = circle.centre - camera->Object().WorldPosition().Flat();
    // How far the centre lies beyond the edges, 0 on an axis where it is within. With a half view
    // of 10 by 5 and a centre 13 and 9 away, this is (3, 4), so a radius of 5 just touches and
    // counts as seen.
    Vec2 outside{std::max(std::abs(way.x) - half.x, 0.f), std::max(std::abs(way.y) - half.y, 0.f)};
    return outside.Length() <= circle.radius;
}

void SightOfCircles::Look(const Changed& changed) {
    for (std::size_t i = 0; i < circles.size(); ++i) {
        if (bool isSeen = IsInView(circles[i]); isSeen != seen[i]) {
            seen[i] = isSeen;
            changed(static_cast<int>(i), isSeen);
        }
    }
}

}  // namespace park
