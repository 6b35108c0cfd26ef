/*
 * Turns the revealed part of a layout into quads on a draw list: shadows first, then contours,
 * then the letters and pictures themselves. Before that, Paint compares the matrix with the one of
 * the call before, which settles the scale that letter images are made for and whether they may
 * snap to whole pixels. This state stays in the painter and rest is counted in calls, so each text
 * needs a painter of its own, called once a frame.
 */
#include "engine/text/TextPainter.h"

#include <algorithm>
#include <cmath>
#include <span>

#include "engine/base/Maths.h"

namespace engine {

namespace {

using Unit = TextLayout::Unit;

// What all letters of a text have in common when they are drawn.
struct LetterPen {
    DrawList& list;
    const TextLayout& text;
    const Matrix& place;
    float pixels;  // letter height
    float bolder;
    float slant;
    bool sharp;

    // Contour and shift are parts of the letter size, the colours those of the capitals' top and of
    // the base line.
    void Draw(const Unit& unit, float contour, Vec2 shift, Colour top, Colour bottom) const {
        Letter::Image image = unit.letter->ImageAt(pixels, contour, bolder);
        GlyphBox box = image.box;
        if (!box.width) {
            return;
        }
        // The box counts pixels of the letter's image; this is one of them in units of the layout:
        // 0.5 for letters of size 36 made 72 pixels high.
        float pixel = text.LetterSize() / pixels;
        Vec2 pen = place.Point(unit.pen + shift * text.LetterSize()).Flat();
        Vec2 right = place.Direction({pixel, 0}).Flat();
        Vec2 up = place.Direction({pixel * slant, pixel}).Flat();
        // `pixels` is rounded, so the matrix alone would stretch the image slightly and blur it.
        if (sharp) {
            pen = {std::round(pen.x), std::round(pen.y)};
            right = {1, 0};
            up = {slant, 1};
        }
        Vec2 corner = pen + right * box.left + up * box.bottom;
        Vec2 width = right * box.width;
        Vec2 height = up * box.height;
        Colour low = ColourAt(box.bottom, top, bottom);
        Colour high = ColourAt(box.bottom + box.height, top, bottom);
        list.Add({.image = image.image,
                  .corners = {corner, corner + width, corner + width + height, corner + height},
                  .colours = {low, low, high, high}});
    }

    // The height is in image pixels above the base line. With capitals of 0.7 and 40 pixels, 14
    // lies halfway between the colours. Accents and descenders reach beyond both ends, hence the
    // clamping.
    Colour ColourAt(int height, Colour top, Colour bottom) const {
        Colour mixed = Mix(bottom, top, height / (text.CapitalHeight() * pixels));
        return {Clamp01(mixed.r), Clamp01(mixed.g), Clamp01(mixed.b), Clamp01(mixed.a)};
    }
};

void DrawPicture(DrawList& list, const Picture& picture, Rect box, const Matrix& place,
                 Colour tint) {
    auto corner = [&](float x, float y) { return place.Point({x, y}).Flat(); };
    Vec2 low = box.Min();
    Vec2 high = box.Max();
    list.Add({.image = picture.image,
              .corners = {corner(low.x, low.y), corner(high.x, low.y), corner(high.x, high.y),
                          corner(low.x, high.y)},
              .colours = tint});
}

}  // namespace

void TextPainter::Paint(DrawList& list, const TextLayout& text, const TextStyle& style,
                        const Matrix& place, float scale, Colour tint) {
    // Has to come first: letterScale and IsSharp below depend on it.
    Watch(place, scale);
    float pixels = std::max(std::round(text.LetterSize() * letterScale), 1.f);
    LetterPen pen{list, text, place, pixels, style.bolder, style.slant, IsSharp(place)};
    std::span units(text.Units().data(), text.RevealedUnits());

    // Pass by pass, or a contour would cover the letter before it.
    auto drawShapes = [&](Vec2 shift, Colour colour) {
        for (const Unit& unit : units) {
            if (unit.kind == Unit::Kind::Letter) {
                pen.Draw(unit, style.contour, shift, colour * tint, colour * tint);
            }
        }
    };
    // The shadow is as wide as the contour, since it stands behind the outlined letter.
    if (style.shadow != Vec2()) {
        drawShapes(style.shadow, style.shadowColour);
    }
    if (style.contour > 0) {
        drawShapes({}, style.contourColour);
    }
    for (const Unit& unit : units) {
        if (unit.kind == Unit::Kind::Picture) {
            DrawPicture(list, *unit.picture, text.Covered(unit), place, tint);
        } else if (unit.kind == Unit::Kind::Letter) {
            // A colour from the markup replaces the gradient too.
            bool own = unit.colour > 0;
            Colour plain = own ? text.Colours()[unit.colour - 1] : style.colour;
            bool gradient = style.gradient && !own;
            pen.Draw(unit, 0, {}, (gradient ? style.top : plain) * tint,
                     (gradient ? style.bottom : plain) * tint);
        }
    }
}

// Letters are made anew when the text has come to rest, and when it grows far beyond those it has.
void TextPainter::Watch(const Matrix& place, float scale) {
    constexpr int Rest = 4;
    constexpr float Growth = 1.25f;
    float now = std::max(place.x.Length(), place.y.Length());
    bool moved = last && place != *last;
    stillFrames = moved ? 0 : stillFrames + 1;
    if (!last) {
        letterScale = scale;
        atRest = true;
    } else if (moved) {
        // letterScale stays, so a moving text needs no new images in each frame.
        atRest = false;
    } else if (stillFrames >= Rest && now > 0) {
        letterScale = now;
        atRest = true;
    }
    // From 1, a scale of 1.3 leads to 1.625, and the next change waits until about 2.03.
    if (now > letterScale * Growth) {
        letterScale = now * Growth;
    }
    last = place;
}

// On whole pixels, one pixel of the letters' images to one of the screen.
bool TextPainter::IsSharp(const Matrix& place) const {
    // Rest alone is not enough: the matrix may turn or mirror the text, or differ from the scale
    // given in the first call.
    float tolerance = letterScale * 0.001f;
    return atRest && (place.x.Flat() - Vec2{letterScale, 0}).Length() < tolerance &&
           (place.y.Flat() - Vec2{0, letterScale}).Length() < tolerance;
}

}  // namespace engine
