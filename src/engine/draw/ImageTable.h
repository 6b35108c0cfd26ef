#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "engine/base/Vector.h"

namespace engine {

// What an image is made of. Whoever shows it makes the pixels, at the scale that its screen needs.
struct ImageSource {
    enum class Kind {
        File,
        Glyph,
        Pixels,
        Photo  // what was on the screen when the drawing came to Batch::Kind::Photo
    };

    Kind kind = Kind::File;
    std::string file;     // File: the picture, SVG or PNG; Glyph: the font
    Vec2 size;            // in the picture's own units; Glyph: unused; Photo: in pixels
    char32_t letter = 0;  // Glyph
    float pixels = 0;     // Glyph: letter height in pixels of the screen
    float outline = 0;    // Glyph: how far the contour reaches out, in pixels; 0 is the letter
    std::vector<std::uint8_t> rgba;  // Pixels: rows from the top, size.x * size.y * 4 bytes
};

using ImageId = std::uint32_t;

// 0 is a plain white image that every device has.
constexpr ImageId WhiteImage = 0;

// Every image that anybody can draw, by number. Numbers are never used again.
class ImageTable {
public:
    static ImageId Add(ImageSource source);
    static const ImageSource& Get(ImageId image);
    static bool Has(ImageId image);  // false once it is removed
    static int Count();

    // The pixels may go; drawing the image shows nothing from now on.
    static void Remove(ImageId image);

    // The pixels may go until it is drawn again.
    static void Unload(ImageId image);
    static std::vector<ImageId> TakeUnloaded();  // those since the last call, for whoever draws

    // Whoever draws has kept this photo.
    static bool IsTaken(ImageId photo);
    static void MarkTaken(ImageId photo);
};

}  // namespace engine
