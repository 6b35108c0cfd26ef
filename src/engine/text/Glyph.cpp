/*
 * Draws a letter as an image of coverage. DrawGlyph gets the box from PlaceGlyph, scales the
 * font's outline to pixels within that box and lets FreeType fill it. For a contour, TraceEdge
 * then breaks the same outline into straight strokes, and Widen covers the pixels near them. The
 * only state kept between calls is the FontFile, which each thread has for itself.
 */
#include "engine/text/Glyph.h"

#include <ft2build.h>
#include FT_OUTLINE_H

#include <algorithm>
#include <cmath>
#include <span>

#include "engine/text/FontFile.h"

namespace engine {

namespace {

struct Stroke {
    Vec2 from;
    Vec2 to;
};

// The edge of a letter as straight strokes, in pixels.
struct GlyphEdge {
    std::vector<Stroke> strokes;
    Vec2 pen;

    void LineTo(Vec2 to) {
        strokes.push_back({pen, to});
        pen = to;
    }

    void CurveTo(Vec2 a, Vec2 b, Vec2 to) {
        constexpr float Tolerance = 0.05f;
        Vec2 from = pen;
        // Cut into n strokes, the curve strays from them by at most 0.75 * bend / n² pixels, which
        // gives n for the tolerance: a bend of 2 needs sqrt(30), rounded up to 6. A straight curve
        // has a bend of 0, skips the loop and becomes one stroke.
        float bend = std::max((from - a * 2 + b).Length(), (a - b * 2 + to).Length());
        float steps = std::ceil(std::sqrt(0.75f * bend / Tolerance));
        for (float i = 1; i < steps; i++) {
            float t = i / steps;
            float s = 1 - t;
            LineTo(from * (s * s * s) + a * (3 * s * s * t) + b * (3 * s * t * t) +
                   to * (t * t * t));
        }
        LineTo(to);
    }
};

Vec2 ToPixels(const FT_Vector* point) {
    // FreeType's 64ths of a pixel: 96 is 1.5 pixels.
    return {point->x / 64.f, point->y / 64.f};
}

GlyphEdge TraceEdge(FT_Outline& outline) {
    FT_Outline_Funcs pen{};
    // FreeType calls these with the GlyphEdge as a bare pointer. They must return 0, since another
    // value stops the tracing.
    pen.move_to = [](const FT_Vector* to, void* edge) {
        static_cast<GlyphEdge*>(edge)->pen = ToPixels(to);
        return 0;
    };
    pen.line_to = [](const FT_Vector* to, void* edge) {
        static_cast<GlyphEdge*>(edge)->LineTo(ToPixels(to));
        return 0;
    };
    pen.conic_to = [](const FT_Vector* middle, const FT_Vector* to, void* user) {
        auto edge = static_cast<GlyphEdge*>(user);
        // A curve with one control point equals a cubic one whose two control points lie two
        // thirds of the way from each end to it.
        Vec2 a = Mix(edge->pen, ToPixels(middle), 2 / 3.f);
        Vec2 b = Mix(ToPixels(to), ToPixels(middle), 2 / 3.f);
        edge->CurveTo(a, b, ToPixels(to));
        return 0;
    };
    pen.cubic_to = [](const FT_Vector* a, const FT_Vector* b, const FT_Vector* to, void* edge) {
        static_cast<GlyphEdge*>(edge)->CurveTo(ToPixels(a), ToPixels(b), ToPixels(to));
        return 0;
    };
    GlyphEdge edge;
    FT_Outline_Decompose(&outline, &pen, &edge);
    return edge;
}

// Widens the letter by covering every pixel that is near enough to its edge. Unlike a pen drawn
// along the edge, this leaves no gaps in narrow places.
void Widen(GlyphPixels& image, const GlyphEdge& edge, float outline) {
    const GlyphBox& box = image.box;
    float reach = outline + 0.5f;
    // Holds squared distances, which saves a root for each stroke. Starting at reach² means that a
    // pixel no stroke comes near gets a cover of 0 below.
    std::vector<float> nearest(image.coverage.size(), reach * reach);
    for (const Stroke& stroke : edge.strokes) {
        Vec2 way = stroke.to - stroke.from;
        // Multiplied with a pixel's offset, this tells how far along the stroke its nearest point
        // lies, from 0 to 1. The lower limit avoids dividing by 0 for a stroke without length.
        Vec2 partWay = way / std::max(Dot(way, way), 1e-6f);
        auto [left, right] = std::minmax(stroke.from.x, stroke.to.x);
        auto [bottom, top] = std::minmax(stroke.from.y, stroke.to.y);
        int firstX = std::max(0, static_cast<int>(left - reach));
        int lastX = std::min(box.width - 1, static_cast<int>(right + reach));
        int firstY = std::max(0, static_cast<int>(bottom - reach));
        int lastY = std::min(box.height - 1, static_cast<int>(top + reach));
        for (int y = firstY; y <= lastY; y++) {
            // y goes up but rows go down: with a height of 10, y = 0 is row 9.
            float* row = &nearest[(box.height - 1 - y) * box.width];
            // Plain numbers: so the compiler does several pixels at once.
            float dy = y + 0.5f - stroke.from.y;
            for (int x = firstX; x <= lastX; x++) {
                float dx = x + 0.5f - stroke.from.x;
                float part = std::min(std::max(dx * partWay.x + dy * partWay.y, 0.f), 1.f);
                float gapX = dx - way.x * part;
                float gapY = dy - way.y * part;
                row[x] = std::min(row[x], gapX * gapX + gapY * gapY);
            }
        }
    }
    for (std::size_t i = 0; i < nearest.size(); i++) {
        // Fades over one pixel around the outline's rim. With an outline of 2, a distance of 1.5
        // gives full cover, 2 gives half and 2.5 none. Taking the larger value next keeps the
        // inside that FreeType has filled.
        float cover = std::min(reach - std::sqrt(nearest[i]), 1.f);
        image.coverage[i] = std::max(image.coverage[i], static_cast<std::uint8_t>(cover * 255));
    }
}

}  // namespace

GlyphBox PlaceGlyph(Rect ink, float pixels, float outline) {
    if (ink.width <= 0 || ink.height <= 0) {
        return {};
    }
    // Rounds outwards, with floor because a cast would round negative numbers towards 0. Ink from
    // 0.125 to 0.625 at 20 pixels reaches from 2.5 to 12.5, so left is 2 - 1 = 1, right is 13 + 1
    // = 14 and the width 13.
    int left = static_cast<int>(std::floor(ink.x * pixels - outline)) - 1;
    int bottom = static_cast<int>(std::floor(ink.y * pixels - outline)) - 1;
    int right = static_cast<int>(std::ceil(ink.Max().x * pixels + outline)) + 1;
    int top = static_cast<int>(std::ceil(ink.Max().y * pixels + outline)) + 1;
    return {left, bottom, right - left, top - bottom};
}

GlyphPixels DrawGlyph(const ImageSource& source) {
    GlyphPixels image;
    FontFile* font = FontFile::Open(source.file);
    if (!font) {
        return image;
    }
    int glyph = font->GlyphOf(source.letter);
    image.box = PlaceGlyph(font->Ink(glyph), source.pixels, source.outline);
    // The points are changed in place below, so the font's Ink, Advance and Outline mustn't be
    // called again until the image is done: they would load the glyph anew.
    FT_Outline* outline = font->Outline(glyph);
    if (!outline || !image.box.width) {
        return image;
    }

    // FreeType counts in 64ths of a pixel.
    float scale = source.pixels * font->Unit() * 64;
    for (FT_Vector& point : std::span(outline->points, outline->n_points)) {
        // Moves the box's lower left corner to 0, 0, where the bitmap begins. Widen counts its
        // pixels from there too, so the edge must be traced after this.
        point.x = std::lround(point.x * scale) - image.box.left * 64;
        point.y = std::lround(point.y * scale) - image.box.bottom * 64;
    }
    image.coverage.resize(image.box.width * image.box.height);
    FT_Bitmap bitmap{};
    bitmap.width = image.box.width;
    bitmap.rows = image.box.height;
    // A positive pitch puts the top row first, the order that Widen writes in.
    bitmap.pitch = image.box.width;
    bitmap.buffer = image.coverage.data();
    bitmap.pixel_mode = FT_PIXEL_MODE_GRAY;
    bitmap.num_grays = 256;
    FT_Outline_Get_Bitmap(font->Library(), outline, &bitmap);
    if (source.outline > 0) {
        Widen(image, TraceEdge(*outline), source.outline);
    }
    return image;
}

}  // namespace engine
