/*
 * Keeps the program's fonts and hands out their letters with measures and images. AddList fills
 * one shared list, Find picks a font from it, and Get looks a letter up once, through FindLetter
 * and Add, then answers from its cached pages; Letter::ImageAt caches images by size in the same
 * way. Fonts and letters are neither removed nor moved, so references to them stay good. Lists
 * should be added before letters are looked up, as a cached answer isn't searched for again.
 */
#include "engine/text/Font.h"

#include <map>

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/data/Fields.h"
#include "engine/data/ReadFields.h"
#include "engine/text/FontFile.h"

namespace engine {

namespace {

struct FontEntry {
    REFLECTED()

    std::string file;
    float bolder = 0;
};

struct KnownFonts {
    // A deque, because byName, letters and callers point at the fonts, and growth at the end
    // doesn't move them.
    std::deque<Font> fonts;
    std::map<std::string, const Font*, std::less<>> byName;  // null for one that is missing
    Font none;
};

KnownFonts& AllFonts() {
    static KnownFonts fonts;
    return fonts;
}

FIELDS(FontEntry, file, bolder)

}  // namespace

bool Font::AddList(const std::filesystem::path& list) {
    KnownFonts& all = AllFonts();
    Outline outline = ParseOutline(Files::Read(list).value_or(""), list);
    FieldReader reader(outline.file, nullptr);
    for (const OutlineLine& line : outline.lines) {
        FontEntry entry;
        reader.ReadLine(FontEntry::StaticType(), &entry, line);
        std::string file = list.parent_path() / entry.file;
        FontFile* opened = FontFile::Open(file);
        // Makes an entry for a missing font too, which stays null, so Find falls back without a
        // further warning. A later line of the same name can fill it, but doesn't replace a font
        // that is already there.
        const Font*& known = all.byName[line.name];
        if (!opened) {
            Log::Warning("The font {0} is missing, another one is used: {1}", line.name, file);
        } else if (!known) {
            Font& font = all.fonts.emplace_back();
            font.file = file;
            font.opened = opened;
            font.bolder = entry.bolder;
            font.ascent = opened->ascent;
            font.lineHeight = opened->lineHeight;
            known = &font;
        }
    }
    if (all.fonts.empty()) {
        Log::Error("{0}: no font can be used; texts will be invisible", list.string());
    }
    return !all.fonts.empty();
}

const Font& Font::Find(std::string_view name) {
    KnownFonts& all = AllFonts();
    const Font& usual = all.fonts.empty() ? all.none : all.fonts.front();
    if (name.empty()) {
        return usual;
    }
    auto known = all.byName.find(name);
    if (known == all.byName.end()) {
        Log::Warning("There is no font {0}: the usual one is used", name);
        // Remembered as null, so that the warning comes once for each name.
        known = all.byName.try_emplace(std::string(name)).first;
    }
    return known->second ? *known->second : usual;
}

const Letter& Font::Get(char32_t letter) const {
    // U+20AC is on page 0x20 in slot 0xAC. Numbers beyond Unicode are put on the last page,
    // 0x10FF, as they would otherwise point past the array.
    std::unique_ptr<Page>& page = pages[std::min<std::size_t>(letter >> 8, pages.size() - 1)];
    if (!page) {
        page = std::make_unique<Page>();
    }
    const Letter*& known = (*page)[letter & 0xFF];
    if (!known) {
        known = &FindLetter(letter);
    }
    return *known;
}

// One em wide and without ink, whatever a font has there: pictures are laid over it.
constexpr char32_t EmQuad = 0x2001;

const Letter& Font::FindLetter(char32_t letter) const {
    // Borrowing ends after one step: the other font has the glyph, so its Get leads straight to
    // Add, and the letter names that font as its own. If no font has it, this one adds it with
    // glyph 0.
    if (opened && letter != EmQuad && !opened->GlyphOf(letter)) {
        for (const Font& other : AllFonts().fonts) {
            if (other.opened->GlyphOf(letter)) {
                return other.Get(letter);
            }
        }
    }
    return Add(letter);
}

const Letter& Font::Add(char32_t code) const {
    Letter& letter = letters.emplace_back();
    letter.font = this;
    letter.letter = code;
    letter.advance = code == EmQuad ? 1 : 0.5f;
    if (opened && code != EmQuad) {
        letter.glyph = opened->GlyphOf(code);
        letter.advance = opened->Advance(letter.glyph);
        letter.ink = opened->Ink(letter.glyph);
    }
    return letter;
}

float Font::Kerning(const Letter& left, const Letter& right) {
    // Glyph numbers mean something only within one font, and a borrowed letter belongs to another.
    if (left.font != right.font || !left.font->opened) {
        return 0;
    }
    return left.font->opened->KerningBetween(left.glyph, right.glyph);
}

Letter::Image Letter::ImageAt(float pixels, float contour, float bolder) const {
    // At 20 pixels, with a contour of 0.1 and a boldness of 0.03 in all, the contour wins and
    // gives 2 pixels.
    float outline = std::max(contour, font->Bolder() + bolder) * pixels;
    for (const Image& image : images) {
        if (image.pixels == pixels && image.outline == outline) {
            return image;
        }
    }
    GlyphBox box = PlaceGlyph(ink, pixels, outline);
    ImageId image = WhiteImage;
    // A blank letter has a box without size and needs no entry in the image table.
    if (box.width) {
        image = ImageTable::Add({.kind = ImageSource::Kind::Glyph,
                                 .file = font->File(),
                                 .letter = letter,
                                 .pixels = pixels,
                                 .outline = outline});
    }
    return images.emplace_back(pixels, outline, image, box);
}

}  // namespace engine
