#pragma once

#include <functional>
#include <string>

#include "engine/base/Event.h"
#include "engine/canvas/Control.h"
#include "engine/canvas/Graphic.h"
#include "engine/canvas/TextEdit.h"
#include "engine/input/Keys.h"
#include "engine/input/Pointer.h"

namespace engine {

class Label;
class TextLayout;

enum class TextKind { Free, Whole, Decimal };  // anything, or numbers alone

// A text that a person writes. The label in it shows the text, its child "hint" is there while it
// is empty, and while somebody writes, it has the picture named "<picture>-active":
//
//     name: Image text-field, size 640 96
//       + TextField limit 16, ended NameChanged
//       hint: Label "Your name", fill 40 0
//       page: fill 40 0
//         + ClipArea
//         label: Label "", fill
class TextField : public Control, public TakesClick, public TakesDrag, public TakesKeys {
    REFLECTED(Control)

    Event<std::string> changed;  // also when code has set it
    Event<std::string> ended;    // somebody has finished writing
    Event<> entered;             // ... with the Return key
    TextKind kind = TextKind::Free;
    int limit = 0;  // letters; 0: none
    bool severalLines = false;
    bool beginsAnew = false;  // the first letter that is written takes the place of the old text
    bool isDraft = false;     // Escape takes nothing back, as the back key of a phone never does

    // Asked for each letter that is written. Without it, all are taken.
    std::function<bool(char32_t letter)> accepts;

    const std::string& Text() const { return text; }
    void SetText(std::string newText);

    // Taking the focus away has no effect on machines without an on-screen keyboard: there, code
    // that lets it follow that keyboard would let nobody write.
    bool IsFocused() const;
    void SetFocused(bool focused);

    void WhenCreated() override;
    void WhenDisabled() override;
    void EachStep() override;

    void WhenClicked(const Pointer& pointer) override;
    bool WantsDrag(const Pointer& pointer) const override;
    void WhenDragBegins(const Pointer& pointer) override;
    void WhenDragged(const Pointer& pointer) override;

    bool WantsKeys() const override { return CanBeUsed(); }
    void WhenFocusGained() override;
    void WhenFocusLost() override;
    void WhenTyped(const std::string& typed) override { Write(typed); }
    void WhenKeyPressed(const std::string& key) override;

private:
    bool Accepts(char32_t letter) const;
    bool Fits(std::u32string_view letters) const;  // as the whole text
    void Write(const std::string& typed);
    bool MoveByKey(const std::string& key);
    bool EraseByKey(const std::string& key);
    void UseClipboard(const std::string& key);

    void TakeEdit();  // the text is what has been written
    void ShowText();
    void ShowCaret();
    void KeepCaretInView(const Label& label) const;
    int PlaceAt(Vec2 screenPlace) const;
    int PlaceNear(Vec2 inLayout) const;
    Label* TheLabel() const;

    std::string text;
    std::string textBefore;  // as it was when somebody began to write
    TextEdit edit;
    bool isAllSelected = false;   // by the touch that began the writing; its end mustn't undo that
    std::int64_t caretSince = 0;  // the step of its last move, from which it blinks
};

// The caret of a text field, and what is selected, over the label on its object.
class TextMarks : public Graphic {
    REFLECTED(Graphic)

    std::vector<Rect> selected;
    Rect caret;
    bool showsCaret = false;

    // Units of the layout of that label.
    void Select(const TextLayout& layout, int from, int to);

protected:
    void AddQuads(std::vector<Quad>& quads) const override;
};

}  // namespace engine
