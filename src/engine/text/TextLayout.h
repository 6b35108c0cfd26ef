#pragma once

#include <cstdint>
#include <limits>
#include <string_view>
#include <vector>

#include "engine/draw/Picture.h"
#include "engine/text/Font.h"
#include "engine/text/TextStyle.h"

namespace engine {

enum class TextAcross : std::uint8_t { Left, Centre, Right };
enum class TextDown : std::uint8_t { Top, Middle, Bottom };
enum class TextOverflow : std::uint8_t { Visible, Ellipsis };

// How a text fills its box.
struct TextFlow {
    REFLECTED()

    TextAcross align = TextAcross::Left;
    TextDown down = TextDown::Top;
    TextOverflow overflow = TextOverflow::Visible;
    bool wrap = true;

    // <color=#rrggbb> or <color=#rrggbbaa>, </color>, <sprite name=coin>. Anything else in angle
    // brackets is text.
    bool markup = true;

    // The text takes the largest size between these at which it fits; 0 and 0: the style's own.
    float smallest = 0;
    float largest = 0;

    friend bool operator==(const TextFlow&, const TextFlow&) = default;
};

// Where everything in a text stands. Its units are those of UTF-16, markup included. The lower left
// corner of the box is 0, 0 and y points up.
class TextLayout {
public:
    static constexpr float Boundless = std::numeric_limits<float>::infinity();

    struct Unit {
        enum class Kind : std::uint8_t {
            Letter,
            Picture,
            Blank,
            Break,
            Nothing  // markup, the second half of a letter of two units, what was cut off
        };

        Kind kind = Kind::Nothing;
        std::uint16_t colour = 0;  // 0 is the style's, n is Colours()[n - 1]
        float advance = 0;         // in parts of the letter size
        const Letter* letter = nullptr;
        const Picture* picture = nullptr;
        Vec2 pen;  // on the base line
    };

    struct Line {
        int first = 0;    // unit
        float width = 0;  // in parts of the letter size, without the blanks at its end
    };

    TextLayout() : TextLayout("", {}) {}

    // Where the box has no bounds it is as large as the text: so a text is measured.
    TextLayout(std::string_view text, const TextStyle& style, const TextFlow& flow = {},
               Vec2 box = {Boundless, Boundless});

    const std::vector<Unit>& Units() const { return units; }
    const std::vector<Line>& Lines() const { return lines; }
    const std::vector<Colour>& Colours() const { return colours; }
    float LetterSize() const { return size; }
    float CapitalHeight() const { return capitalHeight; }  // in parts of it

    // The width that the text has without wrapping, and its height as wrapped in this box.
    Vec2 Preferred() const { return preferred; }

    // What a unit covers. All but letters and pictures cover nothing, at the pen.
    Rect Covered(const Unit& unit) const;

    // The upper end of the caret before a unit, or after the last one.
    Vec2 Caret(int index) const;
    float CaretHeight() const { return lineHeight * size; }

    // Shows only the first so many characters: markup doesn't count, blanks do.
    void Reveal(int characters);
    int Characters() const;
    int RevealedUnits() const { return revealed; }

private:
    void Read(std::string_view text, bool markup);
    bool ReadTag(std::string_view& text);
    void AddLetter(char32_t letter);
    void TakeMarksFrom(const Font& chinese);

    float LargestFit(const TextFlow& flow, Vec2 box);
    bool BreakLines(float width);
    void EvenOutLines(float width);
    void CutOff(Vec2 box);
    void CutLine(Line& line, int end, float width);
    void Place(const TextFlow& flow, Vec2 box);

    int EndOf(std::size_t line) const;
    float Widest() const;
    float Height() const { return lineHeight + lineStep * (lines.size() - 1); }

    const Font* font = nullptr;
    float size = 0;
    float capitalHeight = 0;  // this and the next two are parts of the letter size
    float lineHeight = 0;
    float lineStep = 0;
    Vec2 preferred;
    std::vector<Unit> units;
    std::vector<Line> lines;
    std::vector<Colour> colours;
    std::vector<std::uint16_t> openColours;  // while reading
    Vec2 end;                                // the pen after the last unit
    int revealed = 0;
};

}  // namespace engine
