#pragma once

#include <algorithm>
#include <string>
#include <string_view>

namespace engine {

// Whether a caret that moves takes the selection's end along or gives it up.
enum class Caret { Moves, Selects };

// A text while somebody writes in it. Places count letters.
class TextEdit {
public:
    const std::u32string& Text() const { return text; }
    void SetText(std::u32string newText);  // the caret goes to its end

    int Place() const { return caret; }
    void GoTo(int place, Caret how = Caret::Moves);
    void SelectAll();
    int SelectionStart() const { return std::min(caret, anchor); }
    int SelectionEnd() const { return std::max(caret, anchor); }
    bool HasSelection() const { return caret != anchor; }
    std::u32string Selected() const;

    // Where the word before or after the caret begins or ends.
    int WordBefore() const;
    int WordAfter() const;

    // In place of what is selected.
    void Write(std::u32string_view letters);
    // What is selected, or else all from the caret to there.
    void EraseTo(int place);

    // Text layouts count the units of UTF-16.
    int UnitAt(int place) const;

private:
    std::u32string text;
    int caret = 0;
    int anchor = 0;  // the other end of what is selected
};

}  // namespace engine
