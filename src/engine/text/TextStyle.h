#pragma once

#include <string>

#include "engine/data/Fields.h"

namespace engine {

// How letters look. All widths and shifts are parts of the letter size, so that a style fits
// letters of any size.
struct TextStyle {
    REFLECTED()

    // The brown of letters on paper.
    static constexpr Colour Ink{0x5c / 255.f, 0x2b / 255.f, 0x2a / 255.f, 1};

    std::string font;  // "" is the usual one
    float size = 36;
    Colour colour = Ink;

    // From the top of the capitals down to the base line, in place of `colour`.
    bool gradient = false;
    Colour top;
    Colour bottom;

    float contour = 0;  // on each side of the letters; 0.1 on coloured things
    Colour contourColour = Ink;

    // The whole shape once more, behind it; 0, -0.1 on coloured things.
    Vec2 shadow;
    Colour shadowColour = Ink;

    float bolder = 0;
    float slant = 0;           // to the right, for each unit up
    float lineSpacing = 1.5f;  // from one base line to the next

    friend bool operator==(const TextStyle&, const TextStyle&) = default;
};

}  // namespace engine
