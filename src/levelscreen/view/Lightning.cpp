/*
 * Draws a bolt as a strip of quads along a line between two objects. EachLateStep copies the
 * places of the ends and raises or lowers alpha, then Move lets a derived class advance its own
 * motion. Paint asks Line for the points twice, first for the halo and then for the narrower line
 * on top. Once fading has begun the copied places no longer change, so the bolt can still be drawn
 * when its ends are gone.
 */
#include "levelscreen/view/Lightning.h"

#include <algorithm>
#include <cmath>

#include "engine/base/Random.h"
#include "engine/scene/Time.h"
#include "levelscreen/view/SmoothCurve.h"

namespace levelscreen {

using engine::Vec2;
using engine::Vec3;

FIELDS(Lightning, start, end, bend, startColor, endColor, haloColor, width, haloWidth, frequency,
       fadeSpeed)
FIELDS(SmoothLightning1, smoothness)
FIELDS(SmoothLightning, lineCurve, factorCurve, speed, minLength, moveSpeed)

void Lightning::EachLateStep() {
    if (!start || !end || !start->IsActive() || !end->IsActive()) {
        Fade();
    }
    const float change = engine::Time::Delta() * fadeSpeed;
    // The flag is not taken back, so a bolt keeps fading even if its ends become active again. At
    // fadeSpeed 1 a full one is gone after about a second.
    if (destroing) {
        alpha -= change;
        if (alpha <= 0.01f) {
            Object().Destroy();
        }
    } else {
        a = start->WorldPosition();
        b = end->WorldPosition();
        alpha = std::min(alpha + change, 1.f);
    }
    Move();
}

// --- its line

// The same between two jumps, however often it is drawn.
std::vector<Vec3> Lightning::Line() const {
    constexpr float PartToTheSide = 0.1f;
    // The seed is a whole number that changes with the frequency: at 3 it is 6 from second 2 until
    // about 2.33. The halo and the line each build their points and match because of it.
    engine::Random jump(static_cast<std::uint64_t>(engine::Time::Now() * frequency));
    const float most = engine::Distance(a, b) * PartToTheSide;
    std::vector<Vec3> line{a};
    for (int i = 1; i <= bend; ++i) {
        float x = jump.Range(-most, most);
        float y = jump.Range(-most, most);
        // With a bend of 2 the points lie at one third and two thirds of the way, before they are
        // pushed aside.
        line.push_back(engine::Mix(a, b, static_cast<float>(i) / static_cast<float>(bend + 1)) +
                       Vec3(x, y));
    }
    line.push_back(b);
    return line;
}

std::vector<Vec3> SmoothLightning1::Line() const {
    return SmoothCurve(Lightning::Line(), smoothness);
}

void SmoothLightning::Move() {
    const float seconds = engine::Time::Delta();
    // At moveSpeed 5 a step of 0.1 seconds closes half of the gap. The bound keeps a step longer
    // than 0.2 seconds from overshooting.
    distance = engine::Mix(distance, engine::Distance(a, b), std::min(seconds * moveSpeed, 1.f));
    shift += seconds * speed;
    shift -= std::floor(shift);
}

std::vector<Vec3> SmoothLightning::Line() const {
    Vec3 way = b - a;
    // Ends in the same place have no direction, and dividing by their distance would be a division
    // by zero.
    Vec3 along = way == Vec3() ? way : way / way.Length();
    Vec3 aside{-along.y, along.x};
    std::vector<Vec3> line;
    for (int i = 0; i < bend; ++i) {
        float part = static_cast<float>(i) / static_cast<float>(bend);
        float phase = part + shift;
        // With a minLength of 2 a bolt of length 1 winds half as far to the side.
        float winding = std::min(distance / minLength, 1.f) *
                        lineCurve.At(phase - std::floor(phase)) * factorCurve.At(part);
        line.push_back(a + along * (distance * part) + aside * winding);
    }
    return line;
}

// --- drawing it

void Lightning::Paint(const engine::Brush& brush) const {
    engine::Brush pixels = brush;
    // PaintLine brings points from the world to the screen itself, so the object's own matrix must
    // not be applied as well.
    pixels.toScreen = engine::Matrix();
    PaintLine(pixels, haloWidth, haloColor, haloColor);
    PaintLine(pixels, width, startColor, endColor);
}

void Lightning::PaintLine(const engine::Brush& brush, float wide, engine::Colour from,
                          engine::Colour to) const {
    from.a *= alpha;
    to.a *= alpha;
    const std::vector<Vec3> line = Line();
    const float half = brush.worldToScreen.Direction({0, wide / 2}).Length();
    // The strip is cut across at each point.
    struct Cut {
        Vec2 low, high;
        engine::Colour colour;
    } before;
    for (std::size_t i = 0; i < line.size(); ++i) {
        // The direction at a point runs from its neighbour before to its neighbour after; at
        // either end the point itself replaces the missing one. Both quads that meet at a bend
        // share this cut, so no gap opens between them.
        Vec3 around = line[std::min(i + 1, line.size() - 1)] - line[i > 0 ? i - 1 : 0];
        Vec2 way = brush.worldToScreen.Direction(around).Flat();
        Vec2 across = way == Vec2() ? way : Vec2(-way.y, way.x) / way.Length() * half;
        Vec2 middle = brush.worldToScreen.Point(line[i]).Flat();
        float part = static_cast<float>(i) / static_cast<float>(line.size());
        Cut cut{middle - across, middle + across, engine::Mix(from, to, part)};
        // The first point only gives a cut to start from.
        if (i > 0) {
            brush.Add({.corners = {before.low, cut.low, cut.high, before.high},
                       .colours = {before.colour, cut.colour, cut.colour, before.colour}});
        }
        before = cut;
    }
}

}  // namespace levelscreen
