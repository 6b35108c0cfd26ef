/*
 * Turns a row of points into textured quads of a given thickness. AddQuads asks Knots where the
 * line needs a cut, lays one across the path at each knot, joins neighbouring cuts with AddPiece
 * and closes the ends with AddRoundEnd. One number from 0 to 1 is at once the place on the path,
 * the time in the gradient and the horizontal texture coordinate, so colours and picture stay in
 * step with the shape. The knots have to be in rising order, because each piece reaches from one
 * cut to the next.
 */
#include "engine/canvas/Line.h"

#include <algorithm>
#include <numbers>

#include "engine/base/Maths.h"

namespace engine {

FIELDS(Line, thickness, points, kind, segments, roundEnds, gradient, picture)

namespace {

// A cut through the line: its middle, the way from there to its left edge, and how far along it is.
struct LineCut {
    Vec2 middle;
    Vec2 left;
    float part = 0;
};

// A way of no length stays zero instead of being divided by zero. AddQuads counts on that at the
// first and last cut, where one neighbour is the cut itself.
Vec2 Unit(Vec2 way) {
    float length = way.Length();
    return length > 0 ? way / length : Vec2();
}

Vec2 TurnLeft(Vec2 way) {
    return {-way.y, way.x};
}

// The last unit of its width fades out: there is nothing else that would smooth its edges.
void AddPiece(std::vector<Quad>& quads, ImageId image, const LineCut& from, const LineCut& to,
              Colour start, Colour end) {
    Vec2 softFrom = Unit(from.left);
    Vec2 softTo = Unit(to.left);
    Colour startEdge = start.WithAlpha(0);
    Colour endEdge = end.WithAlpha(0);
    Vec2 fromRight = from.middle - from.left;
    Vec2 fromLeft = from.middle + from.left;
    Vec2 toRight = to.middle - to.left;
    Vec2 toLeft = to.middle + to.left;
    auto add = [&](std::array<Vec2, 4> corners, float low, float high, CornerColours colours) {
        quads.push_back(
            {.image = image,
             .corners = corners,
             .texture = {{{from.part, low}, {to.part, low}, {to.part, high}, {from.part, high}}},
             .colours = colours});
    };
    // Corners, texture and colours share one order: right and left of the first cut are the outer
    // entries, those of the second the inner ones.
    add({fromRight, toRight, toLeft, fromLeft}, 0, 1, {start, end, end, start});
    // The soft rims lie outside the thickness and keep the texture's height at 0 or 1, so they
    // repeat the picture's border while their alpha falls to zero.
    add({fromRight - softFrom, toRight - softTo, toRight, fromRight}, 0, 0,
        {startEdge, endEdge, end, start});
    add({fromLeft, toLeft, toLeft + softTo, fromLeft + softFrom}, 1, 1,
        {start, end, endEdge, startEdge});
}

// Half a circle from the left edge over `outwards` to the right one.
void AddRoundEnd(std::vector<Quad>& quads, ImageId image, const LineCut& cut, Vec2 outwards,
                 Colour colour) {
    constexpr int Pieces = 12;
    // All corners read this one point, so the whole end takes a single colour from the picture.
    Vec2 middle(cut.part, 0.5f);  // of the picture's end
    std::array<Vec2, 4> texture{middle, middle, middle, middle};
    Colour edge = colour.WithAlpha(0);
    Vec2 before = cut.left;
    for (int i = 1; i <= Pieces; i++) {
        float angle = std::numbers::pi_v<float> * i / Pieces;
        // Turns from the left edge in steps of 15 degrees: at i = 6 it points straight outwards by
        // half the thickness, at i = 12 it has reached the right edge.
        Vec2 next = cut.left * Cos(angle) + outwards * (cut.left.Length() * Sin(angle));
        // A triangle from the middle, written as a quad whose last corner is doubled.
        quads.push_back(
            {.image = image,
             .corners = {cut.middle, cut.middle + before, cut.middle + next, cut.middle + next},
             .texture = texture,
             .colours = colour});
        quads.push_back({.image = image,
                         .corners = {cut.middle + before, cut.middle + before + Unit(before),
                                     cut.middle + next + Unit(next), cut.middle + next},
                         .texture = texture,
                         .colours = {colour, edge, edge, colour}});
        before = next;
    }
}

}  // namespace

Path Line::Way() const {
    return Path(kind, std::vector<Vec3>(points.begin(), points.end()), segments);
}

std::vector<Vec2> Line::PointsAlong(int count) const {
    Path way = Way();
    std::vector<Vec2> along;
    for (int i = 0; i < count; i++) {
        // A count of 5 gives the parts 0, 0.25, 0.5, 0.75 and 1. A count of 1 gives the start
        // alone, which also avoids dividing by zero.
        along.push_back(way.At(count > 1 ? i / (count - 1.f) : 0).Flat());
    }
    return along;
}

// The parts of the way where it turns, and where its colours do.
std::vector<float> Line::Knots(const Path& way) const {
    std::vector<float> knots{0, 1};
    if (kind == PathKind::Linear) {
        float along = 0;
        // Only inner points are added, since 0 and 1 are there already. Stretches of 30 and 10
        // units put the turn between them at 0.75.
        for (std::size_t i = 1; i + 1 < points.size(); i++) {
            along += (points[i] - points[i - 1]).Length();
            knots.push_back(along / way.Length());
        }
    } else {
        // A bend has no single turning point, so it is cut evenly: 3 points with 24 segments give
        // 72 pieces.
        int count = segments * static_cast<int>(points.size());
        for (int i = 1; i < count; i++) {
            knots.push_back(static_cast<float>(i) / count);
        }
    }
    for (const GradientColour& key : gradient.colours) {
        knots.push_back(Clamp01(key.time));
    }
    for (const GradientAlpha& key : gradient.alphas) {
        knots.push_back(Clamp01(key.time));
    }
    // Sorting comes first, because std::unique compares only neighbours and `near` expects the
    // smaller value in front. Knots closer than 1e-4 would make pieces too short to have a
    // direction.
    std::ranges::sort(knots);
    auto near = [](float a, float b) { return b - a < 1e-4f; };
    knots.erase(std::unique(knots.begin(), knots.end(), near), knots.end());
    return knots;
}

void Line::AddQuads(std::vector<Quad>& quads) const {
    Path way = Way();
    // Beyond this check the way has a length, which Knots divides by, and the round ends can rely
    // on a second cut.
    if (points.size() < 2 || way.Length() <= 0) {
        return;
    }
    std::vector<float> knots = Knots(way);
    std::vector<LineCut> cuts;
    for (float knot : knots) {
        cuts.push_back({way.At(knot).Flat(), {}, knot});
    }
    std::size_t last = cuts.size() - 1;
    for (std::size_t i = 0; i <= last; i++) {
        // The first cut has no way in and the last no way out. That one is zero, so the other
        // alone sets the direction.
        Vec2 in = Unit(cuts[i].middle - cuts[i > 0 ? i - 1 : 0].middle);
        Vec2 out = Unit(cuts[std::min(i + 1, last)].middle - cuts[i].middle);
        // At a turn the cut goes half-way between both, and is longer for that; sharp turns are
        // blunt.
        Vec2 left = Unit(TurnLeft(in + out));
        // This is the cosine of half the turn. At a right angle it is 0.71, so a thickness of 40
        // gets a half cut of 28.3 instead of 20, and both arms keep their width. The bound of 0.5
        // stops the half cut at 40.
        float across = std::max(Dot(left, TurnLeft(i > 0 ? in : out)), 0.5f);
        cuts[i].left = left * (thickness / 2 / across);
    }
    const Picture* drawn = picture.empty() ? nullptr : shown.Find(picture);
    ImageId image = drawn ? drawn->image : WhiteImage;
    // A step between two colours belongs to neither piece.
    constexpr float Inside = 1e-4f;
    // With a colour step at 0.5, the piece before it ends with the colour at 0.4999 and the one
    // after it begins with that at 0.5001.
    for (std::size_t i = 0; i < last; i++) {
        AddPiece(quads, image, cuts[i], cuts[i + 1], gradient.At(knots[i] + Inside),
                 gradient.At(knots[i + 1] - Inside));
    }
    if (roundEnds) {
        AddRoundEnd(quads, image, cuts[0], Unit(cuts[0].middle - cuts[1].middle), gradient.At(0));
        AddRoundEnd(quads, image, cuts[last], Unit(cuts[last].middle - cuts[last - 1].middle),
                    gradient.At(1));
    }
}

}  // namespace engine
