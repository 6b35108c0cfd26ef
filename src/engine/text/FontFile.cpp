/*
 * Opens font files through FreeType and gives their measures as parts of the letter size, by
 * multiplying font units with `unit`. Open keeps one FontFile for each path and thread. Outline,
 * Advance and Ink all load into the single glyph slot of the face, so each call overwrites what
 * the last one left there.
 */
#include "engine/text/FontFile.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_OUTLINE_H
#include FT_TRUETYPE_TABLES_H
#include FT_TRUETYPE_TAGS_H

#include <map>
#include <memory>

namespace engine {

namespace {

// One library for each thread: FreeType shares nothing between threads by itself.
struct OpenFonts {
    OpenFonts() { FT_Init_FreeType(&library); }
    ~OpenFonts() {
        // The files must go first: their destructors close faces, which need the library. Left to
        // the members' own destruction, they would go after it.
        files.clear();
        FT_Done_FreeType(library);
    }

    FT_Library library = nullptr;
    std::map<std::string, std::unique_ptr<FontFile>> files;
};

std::string ReadFontTable(FT_Face face, FT_ULong tag) {
    FT_ULong size = 0;
    // With a size of 0 this only asks for the table's length. A font without the table leaves it
    // at 0 and gives "".
    FT_Load_Sfnt_Table(face, tag, 0, nullptr, &size);
    std::string table(size, '\0');
    auto bytes = reinterpret_cast<FT_Byte*>(table.data());
    return size && !FT_Load_Sfnt_Table(face, tag, 0, bytes, &size) ? table : "";
}

}  // namespace

FontFile* FontFile::Open(const std::string& path) {
    thread_local OpenFonts fonts;
    // A path that fails keeps its null entry, so it isn't tried again.
    auto [file, isNew] = fonts.files.try_emplace(path);
    FT_Face face = nullptr;
    if (isNew && !FT_New_Face(fonts.library, path.c_str(), 0, &face)) {
        if (FT_IS_SCALABLE(face)) {
            file->second = std::make_unique<FontFile>(face);
        } else {
            FT_Done_Face(face);
        }
    }
    return file->second.get();
}

FontFile::FontFile(FT_Face openFace) : face(openFace), unit(1.f / openFace->units_per_EM) {
    ascent = face->ascender * unit;
    lineHeight = face->height * unit;
    kerning = Kerning(ReadFontTable(face, TTAG_GPOS));
}

FontFile::~FontFile() {
    FT_Done_Face(face);
}

FT_Library FontFile::Library() const {
    return face->glyph->library;
}

int FontFile::GlyphOf(char32_t letter) const {
    return static_cast<int>(FT_Get_Char_Index(face, letter));
}

FT_Outline* FontFile::Outline(int glyph) {
    // Unscaled, so the points are in font units. A failed load and a glyph without points both
    // give null.
    if (FT_Load_Glyph(face, glyph, FT_LOAD_NO_SCALE) || !face->glyph->outline.n_points) {
        return nullptr;
    }
    return &face->glyph->outline;
}

float FontFile::Advance(int glyph) {
    FT_Load_Glyph(face, glyph, FT_LOAD_NO_SCALE);
    return face->glyph->metrics.horiAdvance * unit;
}

Rect FontFile::Ink(int glyph) {
    FT_Outline* outline = Outline(glyph);
    if (!outline) {
        return {};
    }
    FT_BBox box;
    // This box holds the control points as well, so it may be larger than the shape but doesn't
    // cut it.
    FT_Outline_Get_CBox(outline, &box);
    return {box.xMin * unit, box.yMin * unit, (box.xMax - box.xMin) * unit,
            (box.yMax - box.yMin) * unit};
}

float FontFile::KerningBetween(int left, int right) {
    // Both glyph numbers fit in 16 bits, so each pair has its own key: 3 and 5 give 3 * 65536 + 5
    // = 196613.
    auto [known, isNew] = knownKerning.try_emplace(unsigned(left) << 16 | unsigned(right));
    if (isNew) {
        known->second = kerning.Between(left, right) * unit;
    }
    return known->second;
}

}  // namespace engine
