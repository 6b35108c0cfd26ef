#pragma once

#include <array>
#include <deque>
#include <filesystem>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Vector.h"
#include "engine/draw/ImageTable.h"
#include "engine/text/Glyph.h"

namespace engine {

class Font;
class FontFile;

// One letter of a font. Its measures are parts of the letter size.
struct Letter {
    struct Image {
        float pixels;
        float outline;
        ImageId image;
        GlyphBox box;
    };

    // Of letters so many pixels high, grown on all sides by the contour or the boldness, whichever
    // reaches further. Both are parts of the letter size.
    Image ImageAt(float pixels, float contour, float bolder) const;

    const Font* font = nullptr;  // that has it
    char32_t letter = 0;
    int glyph = 0;  // 0 stands in for a letter that no font has
    float advance = 0;
    Rect ink;  // what it covers, from the pen on the base line

private:
    mutable std::vector<Image> images;
};

// A font as texts know it. For the main thread alone.
class Font {
public:
    // Takes in a list of fonts: content/shared/fonts.txt says how one is written. False, with the
    // reason in the log, when none of its fonts can be used.
    static bool AddList(const std::filesystem::path& list);

    // The usual font for "" and for names that nobody knows. Without any font, texts still have a
    // size, but nothing to show.
    static const Font& Find(std::string_view name);

    // Whether it can show the letter, be it with the help of another font.
    bool Has(char32_t letter) const { return Get(letter).glyph != 0; }
    const Letter& Get(char32_t letter) const;

    // What a pair of letters adds to the width of the left one; mostly below 0.
    static float Kerning(const Letter& left, const Letter& right);

    const std::string& File() const { return file; }
    float Bolder() const { return bolder; }
    float Ascent() const { return ascent; }  // from the base line to the top of a line
    float LineHeight() const { return lineHeight; }

private:
    using Page = std::array<const Letter*, 256>;

    const Letter& Add(char32_t letter) const;
    const Letter& FindLetter(char32_t letter) const;

    std::string file;
    FontFile* opened = nullptr;
    float bolder = 0;
    float ascent = 0.9f;
    float lineHeight = 1.1f;
    mutable std::deque<Letter> letters;
    mutable std::array<std::unique_ptr<Page>, 0x1100> pages;  // every letter there can be
};

}  // namespace engine
