#pragma once

#include <cstdint>
#include <filesystem>
#include <memory>
#include <string>

#include "engine/base/Vector.h"

namespace engine {

// Pixels, rows from the top. Colours are multiplied by their alpha, as the screen mixes them.
struct Bitmap {
    int width = 0;
    int height = 0;
    std::shared_ptr<std::uint8_t[]> rgba;  // of whoever read them: large pictures aren't copied

    Bitmap() = default;
    Bitmap(int width, int height)
        : width(width), height(height), rgba(new std::uint8_t[width * height * 4]()) {}

    bool IsEmpty() const { return Bytes() == 0; }
    int Bytes() const { return width * height * 4; }
    std::uint8_t* At(int x, int y) { return &rgba[(y * width + x) * 4]; }
    const std::uint8_t* At(int x, int y) const { return &rgba[(y * width + x) * 4]; }

    void MultiplyByAlpha();
    bool IsOpaque() const;  // everywhere

    // The same with its outermost pixels once more all round: filtered near its edge, it then
    // meets itself and not its neighbour.
    Bitmap WithFrame() const;

    // For opaque pictures. False, with an error in the log, when it can't be written.
    bool SavePng(const std::filesystem::path& file) const;
};

// Some rows of a picture.
struct Rows {
    int first = 0;
    int count = 0;
};

// A picture file at any size; only the rows asked for. Works on any thread. Empty, with an error in
// the log, when the file isn't a picture.
Bitmap DrawPicture(const std::string& file, int width, int height, Rows rows);

}  // namespace engine
