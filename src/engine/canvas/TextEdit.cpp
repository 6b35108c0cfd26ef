/*
 * Keeps a UTF-32 text with a caret and an anchor, both between 0 and its length: what lies between
 * the two is selected, GoTo moves them, and writing and erasing both end in Write, which replaces
 * the selection.
 */
#include "engine/canvas/TextEdit.h"

namespace engine {

namespace {

bool IsBlankBetweenWords(char32_t letter) {
    return letter == U' ' || letter == U'\n';
}

}  // namespace

void TextEdit::SetText(std::u32string newText) {
    text = std::move(newText);
    caret = anchor = static_cast<int>(text.size());
}

void TextEdit::GoTo(int place, Caret how) {
    // Callers may step past the ends, as with place - 1 at 0, and rely on this clamp.
    caret = std::clamp(place, 0, static_cast<int>(text.size()));
    if (how == Caret::Moves) {
        anchor = caret;
    }
}

void TextEdit::SelectAll() {
    anchor = 0;
    caret = static_cast<int>(text.size());
}

std::u32string TextEdit::Selected() const {
    return text.substr(SelectionStart(), SelectionEnd() - SelectionStart());
}

int TextEdit::WordBefore() const {
    int place = caret;
    // From the end of "one two  " this passes both blanks, down to 7, and the next loop passes the
    // word, down to 4.
    while (place > 0 && IsBlankBetweenWords(text[place - 1])) {
        --place;
    }
    while (place > 0 && !IsBlankBetweenWords(text[place - 1])) {
        --place;
    }
    return place;
}

int TextEdit::WordAfter() const {
    int end = static_cast<int>(text.size());
    int place = caret;
    while (place < end && IsBlankBetweenWords(text[place])) {
        ++place;
    }
    while (place < end && !IsBlankBetweenWords(text[place])) {
        ++place;
    }
    return place;
}

void TextEdit::Write(std::u32string_view letters) {
    int start = SelectionStart();
    text.replace(start, SelectionEnd() - start, letters);
    GoTo(start + static_cast<int>(letters.size()));
}

void TextEdit::EraseTo(int place) {
    if (!HasSelection()) {
        // The anchor stays, so the stretch up to `place` becomes the selection that Write replaces
        // with nothing.
        GoTo(place, Caret::Selects);
    }
    Write({});
}

int TextEdit::UnitAt(int place) const {
    // Letters above 0xFFFF take two units in UTF-16: behind one of them and an "a", place 2 is
    // unit 3.
    return place + static_cast<int>(std::count_if(text.begin(), text.begin() + place,
                                                  [](char32_t letter) { return letter > 0xFFFF; }));
}

}  // namespace engine
