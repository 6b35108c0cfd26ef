#pragma once

#include <cstdint>
#include <vector>

#include "engine/draw/ImageTable.h"

namespace engine {

// Where a letter's image lies: whole pixels from the pen on the base line, y up, with one pixel of
// margin all round. Whoever makes the image and whoever places its quad get the same box.
struct GlyphBox {
    int left = 0;
    int bottom = 0;
    int width = 0;
    int height = 0;

    friend bool operator==(GlyphBox, GlyphBox) = default;
};

// `ink` is what the letter covers, in parts of its size.
GlyphBox PlaceGlyph(Rect ink, float pixels, float outline);

// Rows from the top, one byte a pixel.
struct GlyphPixels {
    GlyphBox box;
    std::vector<std::uint8_t> coverage;
};

// The image of a letter, or of its contour, from an ImageSource of kind Glyph. Works on any thread.
// A blank, and any letter of a file that can't be read, has a box without size.
GlyphPixels DrawGlyph(const ImageSource& source);

}  // namespace engine
