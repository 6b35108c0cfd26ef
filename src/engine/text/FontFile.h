#pragma once

#include <string>
#include <unordered_map>

#include "engine/base/Vector.h"
#include "engine/text/Kerning.h"

struct FT_FaceRec_;
struct FT_LibraryRec_;
struct FT_Outline_;

namespace engine {

// An open font file. All measures are parts of the letter size. It belongs to the thread that
// opened it.
class FontFile {
public:
    // The same one each time; null when it can't be read as a font.
    static FontFile* Open(const std::string& path);

    explicit FontFile(FT_FaceRec_* face);
    ~FontFile();
    FontFile(const FontFile&) = delete;

    float ascent = 0;  // from the base line to the top of a line
    float lineHeight = 0;

    // 0 is what fonts show for a letter that they lack.
    int GlyphOf(char32_t letter) const;
    float Advance(int glyph);
    // What the glyph covers, from the pen on the base line.
    Rect Ink(int glyph);
    float KerningBetween(int leftGlyph, int rightGlyph);

    // In units of the font, until the next call. Null for a glyph without a shape.
    FT_Outline_* Outline(int glyph);
    float Unit() const { return unit; }
    FT_LibraryRec_* Library() const;

private:
    FT_FaceRec_* face;
    float unit;  // of the font, as part of the letter size
    Kerning kerning;
    std::unordered_map<unsigned, float> knownKerning;
};

}  // namespace engine
