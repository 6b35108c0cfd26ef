/*
 * Shortens a label's text by laying out shorter and shorter versions until one fits. SetText keeps
 * the whole text and passes a UTF-16 copy to GetTruncatedText, which goes by width or height, or
 * to GetTruncatedByLine, which goes by the number of lines. If following is switched on, EachStep
 * starts again from the whole text when the area's size has changed.
 */
#include "sdk/kit/TruncatedText.h"

#include <algorithm>

#include "engine/base/Text.h"

namespace sdk {

using engine::TextLayout;
using engine::ToUtf16;
using engine::ToUtf8;

FIELDS(TruncatedText, FIELD_AS(_tail, "tail"), FIELD_AS(_truncateStep, "cutStep"),
       FIELD_AS(_checkHeight, "checkHeight"), FIELD_AS(_updateOnRectDimensionsChange, "followSize"),
       FIELD_AS(_isTruncateByLine, "byLine"), FIELD_AS(_lineCountMax, "lines"))

void TruncatedText::SetText(const std::string& newText) {
    // Kept whole, so that a larger area can bring back what a smaller one has cut off.
    _originalText = newText;
    _size = Area().Size();
    const std::u16string letters = ToUtf16(newText);
    Label::SetText(_isTruncateByLine ? GetTruncatedByLine(letters) : GetTruncatedText(letters));
}

void TruncatedText::EachStep() {
    if (_updateOnRectDimensionsChange && _size != Area().Size()) {
        SetText(_originalText);
    }
}

TextLayout TruncatedText::LayOut(const std::string& tried) const {
    return {tried, Look(), *this, {Area().width, TextLayout::Boundless}};
}

bool TruncatedText::IsTextFit(const std::string& tried) const {
    const engine::Vec2 needed = LayOut(tried).Preferred();
    // A text exactly as large as the area counts as too large.
    return _checkHeight ? needed.y < Area().height : needed.x < Area().width;
}

// Never half a letter of two units.
static void CutAt(std::u16string& letters, std::size_t length) {
    letters.resize(std::min(length, letters.size()));
    // 0xD800 to 0xDBFF is the first half of a surrogate pair. At the end it has lost its second
    // half, so it goes too.
    if (!letters.empty() && (letters.back() & 0xFC00) == 0xD800) {
        letters.pop_back();
    }
}

std::string TruncatedText::GetTruncatedText(const std::u16string& letters) const {
    if (IsTextFit(ToUtf8(letters))) {
        return ToUtf8(letters);
    }
    // A step of 0 would never get shorter, so the least is 1.
    const std::size_t step = std::max(_truncateStep, 1);
    // Ten letters with a step of 3 are tried at 7, 4 and 1; if none fits, the tail stands alone.
    for (std::size_t left = letters.size(); left > step;) {
        left -= step;
        std::u16string kept = letters;
        CutAt(kept, left);
        const std::string tried = ToUtf8(kept) + _tail;
        if (IsTextFit(tried)) {
            return tried;
        }
    }
    return _tail;
}

// The filler keeps room for the tail on the last line.
std::string TruncatedText::GetTruncatedByLine(std::u16string letters) const {
    const std::size_t most = std::max(_lineCountMax, 1);
    const TextLayout whole = LayOut(ToUtf8(letters));
    const bool isCut = whole.Lines().size() > most;
    if (isCut) {
        CutAt(letters, whole.Lines()[most].first);
        // A line break left at the cut would push the tail onto one more line.
        if (letters.ends_with(u'\n')) {
            letters.pop_back();
        }
    }
    std::u16string filled = letters;
    for (int i = 0; i < _truncateStep; ++i) {
        filled += u" o";
    }
    filled += ToUtf16(_tail);
    const TextLayout full = LayOut(ToUtf8(filled));
    if (full.Lines().size() <= most) {
        return ToUtf8(letters) + (isCut ? _tail : "");
    }
    // Counts what has run over the last allowed line: of 40 units with that line ending before
    // unit 34, 6 are over and as many letters go. The limit below keeps the unsigned subtraction
    // from wrapping.
    const std::size_t beyond = filled.size() - full.Lines()[most].first;
    CutAt(letters, letters.size() - std::min(beyond, letters.size()));
    // Shorter text can wrap differently, so it is laid out again with the tail and loses one
    // letter at a time until it fits. Blanks go as well, so that the tail follows a letter
    // directly.
    while (!letters.empty() && (letters.back() == u' ' || letters.back() == u'\n' ||
                                LayOut(ToUtf8(letters) + _tail).Lines().size() > most)) {
        CutAt(letters, letters.size() - 1);
    }
    return ToUtf8(letters) + _tail;
}

}  // namespace sdk
