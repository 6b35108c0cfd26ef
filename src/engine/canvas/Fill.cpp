/*
 * Cuts a list of quads down to the filled part of a picture, in place. CutToFill leaves a full
 * picture alone, empties an unfilled one, makes one straight cut for the horizontal and vertical
 * methods, and looks up a fan for the radial ones. Every cut comes down to CutQuad, which clips
 * one quad at a line and mixes texture and colour for the new corners, so that what remains looks
 * as it did before. Fractions are measured on the area that is passed in, not on the quads.
 */
#include "engine/canvas/Fill.h"

#include <algorithm>

#include "engine/base/Maths.h"
#include "engine/data/Fields.h"

namespace engine {

NAMES(FillMethod, Horizontal, Vertical, Radial90, Radial180, Radial360)
NAMES(FillFrom, Usual, Left, Right, Bottom, Top, BottomLeft, TopLeft, TopRight, BottomRight)

namespace {

struct QuadCorner {
    Vec2 place;
    Vec2 texture;
    Colour colour;
};

// Keeps what lies to the left of a line, seen along its direction. Four corners become five at
// most.
void CutQuad(const Quad& quad, Vec2 through, Vec2 direction, std::vector<Quad>& kept) {
    // Above 0 on the left, below 0 on the right, 0 on the line itself. The length of the direction
    // scales the result, but only signs and ratios are used, so it needn't be 1.
    auto leftBy = [&](Vec2 place) {
        Vec2 way = place - through;
        return direction.x * way.y - direction.y * way.x;
    };
    std::array<QuadCorner, 8> corners;
    int count = 0;
    for (int i = 0; i < 4; i++) {
        int next = (i + 1) % 4;
        float here = leftBy(quad.corners[i]);
        float there = leftBy(quad.corners[next]);
        if (here >= 0) {
            corners[count++] = {quad.corners[i], quad.texture[i], quad.colours[i]};
        }
        // Both signs are strict: a corner right on the line has already been kept above and must
        // not be added a second time.
        if ((here > 0 && there < 0) || (here < 0 && there > 0)) {
            // With 3 here and -1 there, the line crosses at 3 / 4 of the way to the next corner.
            float part = here / (here - there);
            corners[count++] = {Mix(quad.corners[i], quad.corners[next], part),
                                Mix(quad.texture[i], quad.texture[next], part),
                                Mix(quad.colours[i], quad.colours[next], part)};
        }
    }
    // Makes quads that share corner 0. Five corners give 0 1 2 3 and 0 3 4 4, three give 0 1 2 2;
    // one or two, from a quad that only touches the line, give nothing.
    for (int i = 1; i + 1 < count; i += 2) {
        Quad piece{.image = quad.image};
        int used[4] = {0, i, i + 1, std::min(i + 2, count - 1)};
        for (int corner = 0; corner < 4; corner++) {
            const QuadCorner& from = corners[used[corner]];
            piece.corners[corner] = from.place;
            piece.texture[corner] = from.texture;
            piece.colours[corner] = from.colour;
        }
        kept.push_back(piece);
    }
}

// The order of the quads stays, as later ones may lie on top of earlier ones.
void CutQuads(std::vector<Quad>& quads, Vec2 through, Vec2 direction) {
    std::vector<Quad> kept;
    for (const Quad& quad : quads) {
        CutQuad(quad, through, direction, kept);
    }
    quads = std::move(kept);
}

// A fan about a point of the picture, both in parts of its size.
struct Fan {
    FillMethod method;
    FillFrom from;
    Vec2 middle;
    // From the middle to the farthest side: 1 from an edge, a half from the centre.
    Vec2 reach;    // sideways and upwards
    float start;   // in degrees, counter-clockwise from the right
    float widest;  // how far it opens
};

// The first of each method is the usual one.
constexpr Fan Fans[] = {{FillMethod::Radial90, FillFrom::BottomLeft, {0, 0}, {1, 1}, 0, 90},
                        {FillMethod::Radial90, FillFrom::BottomRight, {1, 0}, {1, 1}, 90, 90},
                        {FillMethod::Radial90, FillFrom::TopRight, {1, 1}, {1, 1}, 180, 90},
                        {FillMethod::Radial90, FillFrom::TopLeft, {0, 1}, {1, 1}, 270, 90},
                        {FillMethod::Radial180, FillFrom::Bottom, {.5f, 0}, {.5f, 1}, 0, 180},
                        {FillMethod::Radial180, FillFrom::Right, {1, .5f}, {1, .5f}, 90, 180},
                        {FillMethod::Radial180, FillFrom::Top, {.5f, 1}, {.5f, 1}, 180, 180},
                        {FillMethod::Radial180, FillFrom::Left, {0, .5f}, {1, .5f}, 270, 180},
                        {FillMethod::Radial360, FillFrom::Top, {.5f, .5f}, {.5f, .5f}, 90, 360},
                        {FillMethod::Radial360, FillFrom::Left, {.5f, .5f}, {.5f, .5f}, 180, 360},
                        {FillMethod::Radial360, FillFrom::Bottom, {.5f, .5f}, {.5f, .5f}, 270, 360},
                        {FillMethod::Radial360, FillFrom::Right, {.5f, .5f}, {.5f, .5f}, 0, 360}};

const Fan& FindFan(FillMethod method, FillFrom from) {
    for (const Fan& fan : Fans) {
        if (fan.method == method && fan.from == from) {
            return fan;
        }
    }
    // A place that doesn't go with the method gets the method's first row: Radial180 with
    // BottomLeft opens from the bottom. The method has to be a radial one, or there is no row to
    // find.
    return *std::ranges::find(Fans, method, &Fan::method);
}

void CutToFan(std::vector<Quad>& quads, Rect area, float fill, const Fan& fan, bool clockwise) {
    float open = fan.widest * fill;
    // Angles run counter-clockwise, so a clockwise fan keeps its far end and moves its start: a
    // quarter of Radial360 from the top covers 360 to 450 degrees, from the right up to the top.
    float start = clockwise ? fan.start + fan.widest - open : fan.start;
    Vec2 middle = area.Min() + area.Size() * fan.middle;
    // In a picture that is no square, the angles are stretched along with it.
    auto towards = [&](float degrees) {
        float angle = degrees / DegreesInRadian;
        return Vec2{Cos(angle), Sin(angle)} * fan.reach * area.Size();
    };
    // Two lines leave a fan of half a circle at most.
    std::vector<Quad> whole = std::move(quads);
    quads.clear();
    // An opening of 270 degrees becomes a piece of 180 and one of 90, each cut from the whole. The
    // second line is turned round, so that its left side is what comes before the end.
    for (float from = start; from < start + open; from += 180) {
        std::vector<Quad> piece = whole;
        CutQuads(piece, middle, towards(from));
        CutQuads(piece, middle, -towards(std::min(from + 180, start + open)));
        quads.insert(quads.end(), piece.begin(), piece.end());
    }
}

}  // namespace

void CutToFill(std::vector<Quad>& quads, Rect area, float fill, FillMethod method, FillFrom from,
               bool clockwise) {
    if (fill >= 1) {
        return;
    }
    if (fill <= 0) {
        quads.clear();
    } else if (method == FillMethod::Horizontal) {
        bool fromRight = from == FillFrom::Right;
        // From the right, a quarter of a width of 200 is cut at 150. The line then points down,
        // which puts the right side on its left.
        float x = area.x + area.width * (fromRight ? 1 - fill : fill);
        CutQuads(quads, {x, area.y}, {0, fromRight ? -1.f : 1.f});
    } else if (method == FillMethod::Vertical) {
        bool fromTop = from == FillFrom::Top;
        // Heights grow upwards, so filling from the top keeps what lies above the line.
        float y = area.y + area.height * (fromTop ? 1 - fill : fill);
        CutQuads(quads, {area.x, y}, {fromTop ? 1.f : -1.f, 0});
    } else {
        CutToFan(quads, area, fill, FindFan(method, from), clockwise);
    }
}

}  // namespace engine
