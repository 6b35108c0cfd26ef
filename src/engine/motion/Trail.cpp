/*
 * Remembers where the object has been, one point for each late step, and drops those older than
 * the set time. Painting goes from the newest point to the oldest, cuts the strip across at each,
 * and fills a quadrangle between one cut and the next.
 */
#include "engine/motion/Trail.h"

#include <optional>

#include "engine/base/Maths.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"

namespace engine {

FIELDS(Trail, picture, seconds, width, endWidth, colourAlong)
METHODS(Trail, Clear)

void Trail::EachLateStep() {
    // While time stands still no point is added and none grows older, so the strip stays as it is.
    if (Time::Delta() == 0) {
        return;
    }
    points.push_front({Object().WorldPosition(), Time::Now()});
    // The point just added is not older than the limit, which keeps the deque from running empty
    // as long as seconds isn't negative.
    while (points.back().time < Time::Now() - seconds) {
        points.pop_back();
    }
}

void Trail::Paint(const Brush& brush) const {
    const Picture* drawn = picture.empty() ? nullptr : shown.Find(picture);
    Brush pixels = brush;
    // The corners below are worked out on the screen already, so the copy must not transform them
    // again.
    pixels.toScreen = Matrix();
    // The strip is cut across at each point.
    struct Cut {
        float part;  // 0 at the object, 1 at the end
        Vec2 low, high;
        Colour colour;
    };
    std::optional<Cut> ahead;
    for (std::size_t i = 0; i < points.size(); ++i) {
        // The direction at a point is taken from its two neighbours, at either end from the point
        // itself and its one neighbour. A single point has no direction and draws nothing.
        Vec3 next = points[i > 0 ? i - 1 : 0].place;
        Vec3 last = points[std::min(i + 1, points.size() - 1)].place;
        Vec2 way = brush.worldToScreen.Direction(next - last).Flat();
        if (way == Vec2()) {  // it stood still
            continue;
        }
        float part = Clamp01(static_cast<float>(Time::Now() - points[i].time) / seconds);
        // Half the width goes to each side: from 32 to 0 at part 0.5 the strip is 16 wide, so 8
        // each way at scale 1.
        Vec2 across =
            Vec2(-way.y, way.x) / way.Length() * (Mix(width, endWidth, part) * brush.scale / 2);
        Vec2 middle = brush.worldToScreen.Point(points[i].place).Flat();
        Cut cut{part, middle - across, middle + across, colour * colourAlong.At(part)};
        if (ahead) {
            pixels.Add({.image = drawn ? drawn->image : WhiteImage,
                        .corners = {cut.low, ahead->low, ahead->high, cut.high},
                        .texture = {{{1 - cut.part, 0},
                                     {1 - ahead->part, 0},
                                     {1 - ahead->part, 1},
                                     {1 - cut.part, 1}}},
                        .colours = {cut.colour, ahead->colour, ahead->colour, cut.colour}});
        }
        ahead = cut;
    }
}

}  // namespace engine
