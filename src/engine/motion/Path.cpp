/*
 * Walks a line through points at an even speed. The constructor measures the way once, in marks
 * that pair a number on the curve with the length covered up to there. At looks up a length among
 * the marks, mixes the numbers of the two around it and lets OnCurve turn the result into a place.
 */
#include "engine/motion/Path.h"

#include <algorithm>

#include "engine/base/Maths.h"
#include "engine/data/Fields.h"

namespace engine {

NAMES(PathKind, Linear, CatmullRom, CubicBezier)

namespace {

// Passes through from at 0 and to at 1; its slope at from is half the way from before to to, so
// neighbouring stretches join smoothly.
Vec3 BetweenFour(Vec3 before, Vec3 from, Vec3 to, Vec3 after, float t) {
    Vec3 bend = before * 2 - from * 5 + to * 4 - after;
    Vec3 twist = from * 3 - before - to * 3 + after;
    return (from * 2 + (to - before) * t + bend * (t * t) + twist * (t * t * t)) / 2;
}

Vec3 PulledByTwo(Vec3 from, Vec3 pullOut, Vec3 pullIn, Vec3 to, float t) {
    float left = 1 - t;
    return from * (left * left * left) + pullOut * (3 * left * left * t) +
           pullIn * (3 * left * t * t) + to * (t * t * t);
}

}  // namespace

Path::Path(PathKind kind, std::vector<Vec3> way, int resolution)
    : kind(kind), points(std::move(way)) {
    // With at least one point there is also at least one mark, which Length and At rely on.
    if (points.empty()) {
        points.emplace_back();
    }
    int marksEach = kind == PathKind::Linear ? 1 : std::max(resolution, 1);
    int count = Stretches() * marksEach;
    marks.resize(count + 1);
    for (int i = 1; i <= count; ++i) {
        marks[i].curve = static_cast<float>(i) / marksEach;
        float step = Distance(OnCurve(marks[i - 1].curve), OnCurve(marks[i].curve));
        marks[i].along = marks[i - 1].along + step;
    }
}

int Path::Stretches() const {
    int last = static_cast<int>(points.size()) - 1;
    // Rounds up, so a last stretch that lacks points still counts: 6 points make (5 + 2) / 3 = 2
    // stretches, and OnCurve repeats the last point.
    return kind == PathKind::CubicBezier ? (last + 2) / 3 : last;
}

Vec3 Path::OnCurve(float curve) const {
    // The very end belongs to the last stretch: with 3 stretches, 3.0 is stretch 2 with t = 1.
    int stretch = std::clamp(static_cast<int>(curve), 0, std::max(Stretches() - 1, 0));
    float t = curve - stretch;
    int last = static_cast<int>(points.size()) - 1;
    auto point = [&](int i) { return points[std::min(i, last)]; };
    if (kind == PathKind::CubicBezier) {
        int i = stretch * 3;
        return PulledByTwo(point(i), point(i + 1), point(i + 2), point(i + 3), t);
    }
    Vec3 from = point(stretch);
    Vec3 to = point(stretch + 1);
    if (kind == PathKind::Linear) {
        return Mix(from, to, t);
    }
    // Beyond its ends the way goes straight on.
    Vec3 before = stretch > 0 ? point(stretch - 1) : from * 2 - to;
    Vec3 after = stretch + 2 <= last ? point(stretch + 2) : to * 2 - from;
    return BetweenFour(before, from, to, after, t);
}

Vec3 Path::At(float part) const {
    float along = Clamp01(part) * Length();
    // The mark before is strictly nearer the start, so points that coincide cause no division by
    // 0.
    auto next = std::ranges::lower_bound(marks, along, {}, &Mark::along);
    if (next == marks.begin()) {
        return points.front();
    }
    const Mark& before = next[-1];
    float between = (along - before.along) / (next->along - before.along);
    return OnCurve(Mix(before.curve, next->curve, between));
}

Vec3 Path::Direction(float part) const {
    constexpr float Near = 0.001f;
    // Stays short of the end, so that there is still a bit of way ahead to measure.
    float from = std::min(Clamp01(part), 1 - Near);
    Vec3 way = At(from + Near) - At(from);
    float length = way.Length();
    return length > 0 ? way / length : Vec3();
}

}  // namespace engine
