#include "engine/text/TextLayout.h"

#include <algorithm>
#include <cmath>

#include "engine/base/Text.h"
#include "engine/data/ReadFields.h"

namespace engine {

NAMES(TextAcross, Left, Centre, Right)
NAMES(TextDown, Top, Middle, Bottom)
NAMES(TextOverflow, Visible, Ellipsis)
FIELDS(TextFlow, align, down, overflow, wrap, markup, smallest, largest)

namespace {

using Unit = TextLayout::Unit;

// A text must fit into the width that it was measured to have.
constexpr float Tolerance = 0.001f;

// The em quad: texts lay the pictures of emoji over it, so it stands in its line like a letter.
constexpr char32_t PictureRoom = 0x2001;

bool IsBlank(char32_t letter) {
    return letter == ' ' || letter == '\t' || letter == 0xA0 || letter == 0x3000 ||
           (letter >= 0x2000 && letter <= 0x200A && letter != PictureRoom) || letter == 0x202F;
}

float BlankWidth(const Font& font, char32_t blank) {
    switch (blank) {
        case 0x3000:
            return 1;
        case '\t':
            return 4 * font.Get(' ').advance;
        default:
            return font.Get(font.Has(blank) ? blank : ' ').advance;
    }
}

// Joiners, selectors and directions: they only tell how to read the letters beside them.
bool IsSilent(char32_t letter) {
    return letter == '\r' || letter == 0xAD || letter == 0x61C ||
           (letter >= 0x200B && letter <= 0x200F) || (letter >= 0x202A && letter <= 0x202E) ||
           (letter >= 0x2060 && letter <= 0x206F) || (letter >= 0xFE00 && letter <= 0xFE0F) ||
           letter == 0xFEFF;
}

// Chinese and Japanese are written without blanks, and so are emoji.
bool IsIdeograph(char32_t letter) {
    return letter == PictureRoom || (letter >= 0x2E80 && letter < 0xA000) ||
           (letter >= 0xF900 && letter < 0xFB00) || (letter >= 0xFF00 && letter < 0xFFE0) ||
           (letter >= 0x20000 && letter < 0x40000);
}

bool IsSeen(const Unit& unit) {
    return unit.kind == Unit::Kind::Letter || unit.kind == Unit::Kind::Picture;
}

// Of the room that a text leaves free: the part before it, from the left or from the top.
float ShareBefore(TextAcross across) {
    return static_cast<int>(across) / 2.f;
}
float ShareBefore(TextDown down) {
    return static_cast<int>(down) / 2.f;
}

bool MayBreakBetween(const Unit& left, const Unit& right) {
    constexpr std::u32string_view NeverFirst =
        U"!%),.:;?]}”’…—、。々〉》」』】〕ー！％），．：；？］｝～";
    constexpr std::u32string_view NeverLast = U"([{“‘〈《「『【〔（［｛";
    char32_t a = left.letter ? left.letter->letter : 0;
    char32_t b = right.letter ? right.letter->letter : 0;
    if (left.kind == Unit::Kind::Blank) {
        return right.kind != Unit::Kind::Blank && a != 0xA0 && a != 0x202F;
    }
    return (IsIdeograph(a) || IsIdeograph(b)) && right.kind != Unit::Kind::Blank &&
           NeverFirst.find(b) == NeverFirst.npos && NeverLast.find(a) == NeverLast.npos;
}

// Null where the text has none.
const Font* FontOfIdeographs(const std::vector<Unit>& units) {
    auto found = std::ranges::find_if(units, [](const Unit& unit) {
        return unit.letter && unit.letter->letter != PictureRoom &&
               IsIdeograph(unit.letter->letter);
    });
    return found == units.end() ? nullptr : found->letter->font;
}

// A place where a line may start, and how all before it is broken best.
struct LineStart {
    int unit = 0;
    float x = 0;
    float ink = 0;             // where the last letter before it ends
    bool isParagraph = false;  // a line has to start here
    int lines = 0;
    float cost = 0;          // of them: how uneven and torn they are
    std::size_t before = 0;  // the start of the last of them
};

// False when no line can end there.
bool AddStart(std::vector<LineStart>& starts, LineStart here, float tearing, float width) {
    bool fits = false;
    for (std::size_t i = starts.size(); i-- > 0;) {
        const LineStart& start = starts[i];
        const float used = here.ink - start.x;
        if (used > width + Tolerance) {
            break;
        }
        const int lines = start.lines + 1;
        const float free = 1 - used / width;
        const float cost = start.cost + free * free + tearing;
        if (!fits || std::pair(lines, cost) < std::pair(here.lines, here.cost)) {
            here.lines = lines;
            here.cost = cost;
            here.before = i;
            fits = true;
        }
        if (start.isParagraph) {
            break;
        }
    }
    starts.push_back(here);
    return fits;
}

// Of a sentence.
bool EndsPart(const Unit& unit) {
    constexpr std::u32string_view Ends = U"，。！？：；、…—”";
    return unit.kind == Unit::Kind::Blank ||
           (unit.letter && Ends.find(unit.letter->letter) != Ends.npos);
}

}  // namespace

TextLayout::TextLayout(std::string_view text, const TextStyle& style, const TextFlow& flow,
                       Vec2 box)
    : font(&Font::Find(style.font)), size(std::max(style.size, 1.f)) {
    capitalHeight = font->Get('H').ink.height;
    lineHeight = font->LineHeight();
    lineStep = style.lineSpacing;
    Read(text, flow.markup);
    const Font* chinese = FontOfIdeographs(units);
    if (chinese) {
        TakeMarksFrom(*chinese);
    }

    if (flow.largest > 0) {
        size = LargestFit(flow, box);
    }
    BreakLines(Boundless);
    preferred.x = Widest() * size;
    if (flow.wrap && preferred.x > box.x) {
        BreakLines(box.x / size);
        if (chinese && flow.markup) {  // no word moves while somebody writes
            EvenOutLines(box.x / size);
        }
    }
    preferred.y = Height() * size;
    if (flow.overflow == TextOverflow::Ellipsis) {
        CutOff(box);
    }
    Place(flow, box);
    revealed = static_cast<int>(units.size());
}

void TextLayout::Read(std::string_view text, bool markup) {
    units.reserve(text.size());
    openColours = {0};
    while (!text.empty()) {
        if (!markup || text[0] != '<' || !ReadTag(text)) {
            AddLetter(TakeLetter(text));
        }
    }
}

// Takes the tag at the start of the text off it; false when it is none.
bool TextLayout::ReadTag(std::string_view& text) {
    std::string_view tag = text.substr(0, text.find('>') + 1);
    auto valueAfter = [&](std::string_view start) {
        return tag.starts_with(start) ? tag.substr(start.size(), tag.size() - start.size() - 1)
                                      : std::string_view();
    };
    Unit shown;
    if (tag == "</color>") {
        if (openColours.size() > 1) {
            openColours.pop_back();
        }
    } else if (Colour colour; ParseColour(valueAfter("<color="), colour)) {
        colours.push_back(colour);
        openColours.push_back(static_cast<std::uint16_t>(colours.size()));
    } else if (const Picture* picture = Pictures::Find(std::string(valueAfter("<sprite name=")))) {
        shown.kind = Unit::Kind::Picture;
        shown.advance = picture->size.x / picture->size.y;
        shown.picture = picture;
    } else {
        return false;
    }
    units.push_back(shown);
    units.resize(units.size() + ToUtf16(tag).size() - 1);
    text.remove_prefix(tag.size());
    return true;
}

void TextLayout::AddLetter(char32_t code) {
    Unit unit{.kind = Unit::Kind::Letter, .colour = openColours.back()};
    if (code == '\n') {
        unit.kind = Unit::Kind::Break;
    } else if (IsSilent(code)) {
        unit.kind = Unit::Kind::Nothing;
    } else {
        unit.letter = &font->Get(code);
        unit.advance = unit.letter->advance;
        if (IsBlank(code)) {
            unit.kind = Unit::Kind::Blank;
            unit.advance = BlankWidth(*font, code);
        }
        if (!units.empty() && units.back().letter) {
            units.back().advance += Font::Kerning(*units.back().letter, *unit.letter);
        }
    }
    units.push_back(unit);
    if (code >= 0x10000) {
        units.emplace_back();
    }
}

// Latin has these marks too, but narrower, and dots at the foot of the line.
void TextLayout::TakeMarksFrom(const Font& chinese) {
    constexpr std::u32string_view Marks = U"“”‘’…—";
    for (Unit& unit : units) {
        if (unit.letter && Marks.find(unit.letter->letter) != Marks.npos) {
            unit.letter = &chinese.Get(unit.letter->letter);
            unit.advance = unit.letter->advance;
        }
    }
}

// The largest of the sizes at which the text fits, in whole steps; else the smallest one.
float TextLayout::LargestFit(const TextFlow& flow, Vec2 box) {
    int none = 0;
    int all = static_cast<int>(std::max(flow.largest - std::max(flow.smallest, 1.f), 0.f));
    while (none < all) {
        int middle = (none + all) / 2;
        float tried = flow.largest - middle;
        bool fits = BreakLines(flow.wrap ? box.x / tried : Boundless) &&
                    Widest() * tried <= box.x * (1 + Tolerance) && Height() * tried <= box.y;
        (fits ? all : none) = fits ? middle : middle + 1;
    }
    return flow.largest - all;
}

// False when a word had to be broken.
bool TextLayout::BreakLines(float width) {
    struct Place {
        int unit = 0;
        float x = 0;      // where it starts
        float width = 0;  // of what stands before it, without blanks
    };
    bool wholeWords = true;
    const Unit* previous = nullptr;
    Place here;
    Place mayBreak;
    lines = {{}};
    auto startLine = [&](Place at) {
        lines.back().width = at.width;
        lines.push_back({at.unit});
        here.x -= at.x;
        mayBreak = {at.unit};
    };
    for (; here.unit < static_cast<int>(units.size()); here.unit++) {
        const Unit& unit = units[here.unit];
        if (unit.kind == Unit::Kind::Nothing) {
            continue;
        }
        if (previous && MayBreakBetween(*previous, unit)) {
            mayBreak = here;
        }
        if (IsSeen(unit) && here.x > 0 && here.x + unit.advance > width + Tolerance) {
            bool wordAlone = mayBreak.unit == lines.back().first;
            wholeWords = wholeWords && !wordAlone;
            startLine(wordAlone ? here : mayBreak);
        }
        here.x += unit.advance;
        if (IsSeen(unit)) {
            here.width = here.x;
        }
        previous = &unit;
        if (unit.kind == Unit::Kind::Break) {
            startLine({here.unit + 1, here.x, here.width});
            here.width = 0;
            previous = nullptr;
        }
    }
    lines.back().width = here.width;
    return wholeWords;
}

// Chinese may be broken nearly anywhere, but reads best where a line ends with a part of a sentence
// and no single letter is left over for the last one. There are no more lines than before.
void TextLayout::EvenOutLines(float width) {
    constexpr float Torn = 0.1f;
    std::vector<LineStart> starts = {{.isParagraph = true}};
    const Unit* previous = nullptr;
    LineStart here;
    bool fits = true;
    for (const Unit& unit : units) {
        const bool isNothing = unit.kind == Unit::Kind::Nothing;
        if (previous && !isNothing && MayBreakBetween(*previous, unit)) {
            fits = fits && AddStart(starts, here, EndsPart(*previous) ? 0 : Torn, width);
        }
        here.unit++;
        here.x += unit.advance;
        here.ink = IsSeen(unit) ? here.x : here.ink;
        previous = isNothing ? previous : &unit;
        if (unit.kind == Unit::Kind::Break) {
            here.isParagraph = true;
            fits = fits && AddStart(starts, here, 0, width);
            here.isParagraph = false;
            here.ink = here.x;
            previous = nullptr;
        }
    }
    if (!fits || !AddStart(starts, here, 0, width)) {
        return;  // a word is longer than a line
    }
    lines.clear();
    for (std::size_t end = starts.size() - 1; end > 0; end = starts[end].before) {
        const LineStart& start = starts[starts[end].before];
        lines.insert(lines.begin(), {start.unit, starts[end].ink - start.x});
    }
}

// Puts an ellipsis where lines are too long for the box, or too many.
void TextLayout::CutOff(Vec2 box) {
    float width = std::max(box.x, 0.f) / size + Tolerance;
    float height = box.y / size + Tolerance;
    std::size_t shown = 1;
    while (shown < lines.size() && lineHeight + shown * lineStep <= height) {
        shown++;
    }
    bool moreFollows = shown < lines.size();
    for (std::size_t i = 0; i < shown; i++) {
        if (i + 1 == shown && moreFollows) {
            CutLine(lines[i], static_cast<int>(units.size()), width);
        } else if (lines[i].width > width) {
            CutLine(lines[i], EndOf(i), width);
        }
    }
    lines.resize(shown);
}

void TextLayout::CutLine(Line& line, int end, float width) {
    const Letter& dots = font->Get(U'…');
    int cut = line.first;
    float x = 0;
    line.width = 0;
    for (int i = cut; i < end && units[i].kind != Unit::Kind::Break; i++) {
        x += units[i].advance;
        if (x + dots.advance > width) {
            break;
        }
        if (IsSeen(units[i])) {
            cut = i + 1;
            line.width = x;
        }
    }
    // The dots stand in the place of the first unit that goes.
    std::uint16_t colour = units[cut].colour;
    std::fill(units.begin() + cut, units.begin() + end, Unit());
    units[cut] = {Unit::Kind::Letter, colour, dots.advance, &dots};
    line.width += dots.advance;
}

void TextLayout::Place(const TextFlow& flow, Vec2 box) {
    float width = box.x == Boundless ? Widest() * size : box.x;
    float height = Height() * size;
    float free = box.y == Boundless ? 0 : box.y - height;
    end.y = height + free * (1 - ShareBefore(flow.down)) - font->Ascent() * size;
    for (std::size_t i = 0; i < lines.size(); i++) {
        end.x = (width - lines[i].width * size) * ShareBefore(flow.align);
        for (int unit = lines[i].first; unit < EndOf(i); unit++) {
            units[unit].pen = end;
            end.x += units[unit].advance * size;
        }
        end.y -= i + 1 < lines.size() ? lineStep * size : 0;
    }
}

int TextLayout::EndOf(std::size_t line) const {
    return line + 1 < lines.size() ? lines[line + 1].first : static_cast<int>(units.size());
}

float TextLayout::Widest() const {
    float widest = 0;
    for (const Line& line : lines) {
        widest = std::max(widest, line.width);
    }
    return widest;
}

Rect TextLayout::Covered(const Unit& unit) const {
    if (unit.kind == Unit::Kind::Letter) {
        const Rect& ink = unit.letter->ink;
        return {unit.pen.x + ink.x * size, unit.pen.y + ink.y * size, ink.width * size,
                ink.height * size};
    }
    if (unit.kind == Unit::Kind::Picture) {
        // As far above the capitals as below the base line.
        float below = (1 - capitalHeight) / 2 * size;
        return {unit.pen.x, unit.pen.y - below, unit.advance * size, size};
    }
    return {unit.pen.x, unit.pen.y, 0, 0};
}

Vec2 TextLayout::Caret(int index) const {
    Vec2 pen = index < static_cast<int>(units.size()) ? units[index].pen : end;
    return {pen.x, pen.y + font->Ascent() * size};
}

void TextLayout::Reveal(int characters) {
    revealed = 0;
    while (revealed < static_cast<int>(units.size()) && characters > 0) {
        characters -= units[revealed++].kind != Unit::Kind::Nothing;
    }
}

int TextLayout::Characters() const {
    return static_cast<int>(std::ranges::count_if(
        units, [](const Unit& unit) { return unit.kind != Unit::Kind::Nothing; }));
}

}  // namespace engine
