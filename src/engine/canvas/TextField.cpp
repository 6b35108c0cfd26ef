/*
 * Turns keys, typed text, the clipboard and the pointer into changes of a TextEdit, and shows the
 * outcome through a label and the TextMarks on its object. Input changes `edit` first; TakeEdit
 * then carries it over to `text`, raises `changed` if the text differs, and starts the blinking
 * anew. ShowCaret places the marks and scrolls the label, after each edit and on each step while
 * the field has the focus. Places in `edit` count letters but the layout counts UTF-16 units, so a
 * place goes through UnitAt before the layout sees it.
 */
#include "engine/canvas/TextField.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/base/Text.h"
#include "engine/canvas/ClipArea.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/input/Clipboard.h"
#include "engine/input/HitTest.h"
#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"

namespace engine {

NAMES(TextKind, Free, Whole, Decimal)
FIELDS(TextField, changed, ended, entered, kind, limit, severalLines, text)
METHODS(TextField, SetText, SetFocused)
FIELDS(TextMarks)

namespace {

constexpr std::string_view ActiveEnding = "-active";
constexpr float CaretWidth = 4;

bool IsShiftHeld() {
    return Input::IsKeyHeld("Left Shift") || Input::IsKeyHeld("Right Shift");
}

bool IsCommandHeld() {
    return Input::IsKeyHeld("Left Ctrl") || Input::IsKeyHeld("Right Ctrl") ||
           Input::IsKeyHeld("Left GUI") || Input::IsKeyHeld("Right GUI");
}

// Along one direction: how far to move a text of which only `room` is seen, so that the caret is.
float ScrollToCaret(float now, Vec2 caret, Vec2 content, float room) {
    // Both `caret` and `content` hold a low edge in x and a high edge in y. Content that fits is
    // put at 0, wherever it was.
    if (content.y - content.x <= room) {
        return 0;
    }
    // Longer content leaves no gap at either end: from 0 to 300 in a room of 100, the offset stays
    // between -200 and 0. The return above keeps these two bounds in order.
    float filled = std::clamp(now, room - content.y, -content.x);
    // Moves no further than the caret needs: with a room of 100 and a caret from 250 to 254, an
    // offset of 0 becomes -154. If the caret is larger than the room, std::max keeps the bounds in
    // order and its low edge wins.
    return std::clamp(filled, -caret.x, std::max(-caret.x, room - caret.y));
}

}  // namespace

// --- the text

void TextField::WhenCreated() {
    // `text` is also a field that can be filled without SetText, so `edit` has to take it over
    // before anything is written.
    edit.SetText(ToUtf32(text));
    for (Label* label : Object().FindAll<Label>(Inactive::Include)) {
        label->down = severalLines ? TextDown::Top : TextDown::Middle;
    }
    if (Label* label = TheLabel()) {
        label->markup = false;
        label->wrap = severalLines;
        // ShowCaret looks for the marks on the label's own object and does nothing without them.
        label->Object().GetOrAdd<TextMarks>();
    }
    ShowText();
}

void TextField::SetText(std::string newText) {
    // Counted in UTF-32, so that the limit cuts between letters and not within the bytes of one.
    // Text that code sets isn't held against `kind` or `accepts`; these apply to Write.
    std::u32string letters = ToUtf32(newText);
    if (limit > 0 && letters.size() > static_cast<std::size_t>(limit)) {
        letters.resize(limit);
    }
    edit.SetText(std::move(letters));
    TakeEdit();
}

void TextField::TakeEdit() {
    isAllSelected = false;
    std::string written = ToUtf8(edit.Text());
    caretSince = Time::Step();
    // A mere move of the caret comes through here too, and must not raise `changed`. By the time
    // the event goes out, `text` and the label already have the new text.
    if (written != text) {
        text = std::move(written);
        ShowText();
        changed(text);
    }
    ShowCaret();
}

void TextField::ShowText() {
    if (Label* label = TheLabel()) {
        label->text = text;
    }
    if (SceneObject* hint = Object().Child("hint")) {
        hint->SetActive(text.empty());
    }
}

Label* TextField::TheLabel() const {
    SceneObject* object = Object().FindByName("label");
    return object ? object->Get<Label>() : nullptr;
}

// --- writing

bool TextField::Accepts(char32_t letter) const {
    // For a line break `severalLines` decides alone, without asking `accepts`. Other letters below
    // the space, such as a tab, are refused.
    if (letter == U'\n') {
        return severalLines;
    }
    return letter >= U' ' && (!accepts || accepts(letter));
}

bool TextField::Fits(std::u32string_view letters) const {
    if (limit > 0 && letters.size() > static_cast<std::size_t>(limit)) {
        return false;
    }
    if (kind == TextKind::Free) {
        return true;
    }
    // The bool counts as 0 or 1, so one minus at the front is left out of the count, and a second
    // one makes the text fail.
    letters.remove_prefix(letters.starts_with(U'-'));
    auto points = std::ranges::count(letters, U'.');
    auto digits = std::ranges::count_if(letters, [](char32_t c) { return c >= U'0' && c <= U'9'; });
    // What remains must be digits, with one point at most for Decimal and none for Whole: "-3.5"
    // has 1 point and 2 digits for 3 letters and fits Decimal alone. Empty text and a lone "-" fit
    // as well, since a number is written letter by letter and has to begin somehow.
    return points <= (kind == TextKind::Decimal) && points + digits == std::ssize(letters);
}

void TextField::Write(const std::string& typed) {
    for (char32_t letter : ToUtf32(typed)) {
        // Each letter is tried on a copy, because Fits judges the whole text as it would be with
        // the selection replaced. A refused letter is left out and the rest goes on: "1a2" typed
        // into an empty Whole field gives "12". If all are refused, the selection stays.
        TextEdit tried = edit;
        tried.Write({&letter, 1});
        if (Accepts(letter) && Fits(tried.Text())) {
            edit = std::move(tried);
        }
    }
    TakeEdit();
}

void TextField::WhenKeyPressed(const std::string& key) {
    bool isReturn = key == "Return" || key == "Keypad Enter";
    if (key == "Escape" && !isDraft) {
        // Must come before the focus is given up, so that WhenFocusLost hands the restored text to
        // `ended`.
        SetText(textBefore);
    }
    if (key == "Escape" || key == "AC Back" || (isReturn && !severalLines)) {
        Input::SetFocus(nullptr);
        if (isReturn) {
            entered();
        }
    } else if (isReturn) {
        Write("\n");
    } else if (IsCommandHeld() && key.size() == 1) {
        // Only keys with a name of one letter come here. "Left" or "Backspace" go on to the branch
        // below, where the command key makes them take a whole word.
        UseClipboard(key);
    } else if (MoveByKey(key) || EraseByKey(key)) {
        TakeEdit();
    }
}

bool TextField::MoveByKey(const std::string& key) {
    int place = edit.Place();
    const Label* label = TheLabel();
    // Looks for the place nearest to a point one caret height above or below the middle of the
    // caret. Heights grow upwards, so 1 is the line above. PlaceNear needs a label, hence the
    // check for it at "Up" and "Down".
    auto onNextLine = [&](float lines) {
        const TextLayout& layout = label->Layout();
        Vec2 middle = layout.Caret(edit.UnitAt(place)) - Vec2(0, layout.CaretHeight() / 2);
        return PlaceNear(middle + Vec2(0, lines * layout.CaretHeight()));
    };
    if (key == "Left") {
        place = IsCommandHeld() ? edit.WordBefore() : place - 1;
    } else if (key == "Right") {
        place = IsCommandHeld() ? edit.WordAfter() : place + 1;
    } else if (key == "Home") {
        place = 0;
    } else if (key == "End") {
        place = static_cast<int>(edit.Text().size());
    } else if (key == "Up" && label) {
        place = onNextLine(1);
    } else if (key == "Down" && label) {
        place = onNextLine(-1);
    } else {
        // Lets WhenKeyPressed try EraseByKey next. A key that neither knows leaves the blinking as
        // it is.
        return false;
    }
    edit.GoTo(place, IsShiftHeld() ? Caret::Selects : Caret::Moves);
    return true;
}

bool TextField::EraseByKey(const std::string& key) {
    if (key == "Backspace") {
        // The place counts only when nothing is selected; otherwise EraseTo removes the selection.
        edit.EraseTo(IsCommandHeld() ? edit.WordBefore() : edit.Place() - 1);
    } else if (key == "Delete") {
        edit.EraseTo(IsCommandHeld() ? edit.WordAfter() : edit.Place() + 1);
    } else {
        return false;
    }
    return true;
}

void TextField::UseClipboard(const std::string& key) {
    if (key == "A") {
        edit.SelectAll();
    } else if (key == "V") {
        // Pasted letters pass the same checks as typed ones, so "a\nb" becomes "ab" in a field of
        // one line. Write ends in TakeEdit itself, which is why this returns.
        return Write(Clipboard::Text());
    } else if ((key == "C" || key == "X") && edit.HasSelection()) {
        Clipboard::SetText(ToUtf8(edit.Selected()));
        if (key == "X") {
            edit.Write({});
        }
    }
    TakeEdit();
}

// --- the focus

bool TextField::IsFocused() const {
    return Input::Focus() == this;
}

void TextField::SetFocused(bool focused) {
    if (focused) {
        Input::SetFocus(this);
    } else if (IsFocused() && Input::HasScreenKeyboard()) {
        Input::SetFocus(nullptr);
    }
}

void TextField::WhenFocusGained() {
    // What Escape brings back, unless the field is a draft.
    textBefore = text;
    if (beginsAnew) {
        edit.SelectAll();
        isAllSelected = true;
    }
    caretSince = Time::Step();
    Image* image = Object().Get<Image>();
    // The picture changes only if there is one with that ending. WhenFocusLost likewise takes the
    // ending off only where it stands.
    if (image && Pictures::Find(image->picture + std::string(ActiveEnding))) {
        image->picture += ActiveEnding;
    }
}

void TextField::WhenFocusLost() {
    Image* image = Object().Get<Image>();
    if (image && image->picture.ends_with(ActiveEnding)) {
        image->picture.resize(image->picture.size() - ActiveEnding.size());
    }
    // Without the focus this hides the marks and scrolls back to the beginning. EachStep wouldn't
    // do it, as it leaves a field without the focus alone.
    ShowCaret();
    ended(text);
}

void TextField::WhenDisabled() {
    if (IsFocused()) {
        Input::SetFocus(nullptr);
    }
}

void TextField::EachStep() {
    if (IsFocused()) {
        ShowCaret();
    }
}

// --- the pointer

void TextField::WhenClicked(const Pointer& pointer) {
    // After a focus that selected everything, the first click only clears the flag, and the next
    // one places the caret. TakeEdit clears it too, so once something has been written, a click
    // counts at once.
    if (IsFocused() && !std::exchange(isAllSelected, false)) {
        edit.GoTo(PlaceAt(pointer.place), IsShiftHeld() ? Caret::Selects : Caret::Moves);
        TakeEdit();
    }
}

// A finger that moves over it moves the list in which it may lie.
bool TextField::WantsDrag(const Pointer& pointer) const {
    return IsFocused() && pointer.id == Pointer::Mouse;
}

void TextField::WhenDragBegins(const Pointer& pointer) {
    if (WantsDrag(pointer)) {
        // The selection starts where the button went down, not where the pointer is by the time
        // the drag is noticed.
        edit.GoTo(PlaceAt(pointer.pressedPlace));
        WhenDragged(pointer);
    }
}

void TextField::WhenDragged(const Pointer& pointer) {
    if (WantsDrag(pointer)) {
        edit.GoTo(PlaceAt(pointer.place), Caret::Selects);
        TakeEdit();
    }
}

int TextField::PlaceAt(Vec2 screenPlace) const {
    const Label* label = TheLabel();
    // Subtracting the corner of the area gives a point as the layout counts it; ShowCaret adds the
    // same corner on the way back.
    return label ? PlaceNear(PlaceOn(*label->Object().Rect(), screenPlace) - label->Area().Min())
                 : 0;
}

// The line counts first, then how near the caret would be.
int TextField::PlaceNear(Vec2 point) const {
    // Callers make sure that there is a label.
    const TextLayout& layout = TheLabel()->Layout();
    int nearest = 0;
    Vec2 least{INFINITY, INFINITY};
    for (int place = 0; place <= static_cast<int>(edit.Text().size()); ++place) {
        Vec2 caret = layout.Caret(edit.UnitAt(place)) - Vec2(0, layout.CaretHeight() / 2);
        Vec2 away{std::abs(caret.x - point.x), std::abs(caret.y - point.y)};
        // Heights that differ by less than 1 count as the same line, where the smaller distance in
        // x wins. A caret 2 away in height and 80 in x beats one that is 30 and 5 away. On a tie
        // the earlier place stays.
        if (away.y < least.y - 1 || (away.y < least.y + 1 && away.x < least.x)) {
            least = away;
            nearest = place;
        }
    }
    return nearest;
}

// --- what is seen of it

void TextField::ShowCaret() {
    constexpr int BlinkSteps = 32;
    Label* label = TheLabel();
    TextMarks* marks = label ? label->Object().Get<TextMarks>() : nullptr;
    if (!marks) {
        return;
    }
    const TextLayout& layout = label->Layout();
    Vec2 corner = label->Area().Min();
    Vec2 top = corner + layout.Caret(edit.UnitAt(edit.Place()));
    // The layout gives the caret's upper end, so the rectangle begins one caret height below it.
    marks->caret = {top.x, top.y - layout.CaretHeight(), CaretWidth, layout.CaretHeight()};
    // Shown for the steps 0 to 31 after the last move, hidden from 32 to 63, and so on.
    marks->showsCaret = IsFocused() && (Time::Step() - caretSince) / BlinkSteps % 2 == 0;
    marks->selected.clear();
    if (IsFocused() && edit.HasSelection()) {
        marks->Select(layout, edit.UnitAt(edit.SelectionStart()), edit.UnitAt(edit.SelectionEnd()));
    }
    KeepCaretInView(*label);
}

// The label fills a place that cuts it off; in there, it moves along with the caret.
void TextField::KeepCaretInView(const Label& label) const {
    RectTransform& rect = *label.Object().Rect();
    const SceneObject* page = label.Object().Parent();
    // Only a label directly below a ClipArea is scrolled; elsewhere it stays where its own
    // placement puts it.
    if (!page->Get<ClipArea>() || !page->Rect()) {
        return;
    }
    const TextLayout& layout = label.Layout();
    Vec2 low{INFINITY, INFINITY};
    Vec2 high = -low;
    // Goes one past the last unit, for the caret behind the text. The extent includes the caret's
    // width, so that it still has room at the end of the longest line.
    for (int unit = 0; unit <= static_cast<int>(layout.Units().size()); ++unit) {
        Vec2 top = layout.Caret(unit);
        low = {std::min(low.x, top.x), std::min(low.y, top.y - layout.CaretHeight())};
        high = {std::max(high.x, top.x + CaretWidth), std::max(high.y, top.y)};
    }
    // While nobody writes, the beginning of the text is what should be seen.
    Vec2 caret = layout.Caret(IsFocused() ? edit.UnitAt(edit.Place()) : 0);
    Vec2 room = page->Rect()->Size();
    Vec2 now =
        label.Object().Position().Flat() + label.Area().Min() - page->Rect()->LocalRect().Min();
    Vec2 wanted{
        ScrollToCaret(now.x, {caret.x, caret.x + CaretWidth}, {low.x, high.x}, room.x),
        ScrollToCaret(now.y, {caret.y - layout.CaretHeight(), caret.y}, {low.y, high.y}, room.y)};
    // Adds only the difference, which leaves the anchors out of the matter: once the caret is in
    // view, another call moves nothing.
    rect.SetAnchoredPosition(rect.AnchoredPosition() + wanted - now);
}

void TextMarks::Select(const TextLayout& layout, int from, int to) {
    Vec2 corner = Area().Min();
    const std::vector<TextLayout::Line>& lines = layout.Lines();
    for (std::size_t i = 0; i < lines.size(); ++i) {
        // A line ends where the next one begins, and the last one at the end of all units.
        int end =
            i + 1 < lines.size() ? lines[i + 1].first : static_cast<int>(layout.Units().size());
        int first = std::max(from, lines[i].first);
        // The last selected unit of this line, itself included. With lines that begin at 0 and 5
        // and a selection from 3 to 8, the rectangles cover 3 to 4 and 5 to 7; a line without a
        // share has `first` above `last`.
        int last = std::min(to, end) - 1;
        if (first <= last) {
            Vec2 top = corner + layout.Caret(first);
            // The last unit's own advance is added, rather than asking for the caret behind it,
            // which may already stand on the next line.
            float width = layout.Caret(last).x - layout.Caret(first).x +
                          layout.Units()[last].advance * layout.LetterSize();
            selected.push_back({top.x, top.y - layout.CaretHeight(), width, layout.CaretHeight()});
        }
    }
}

void TextMarks::AddQuads(std::vector<Quad>& quads) const {
    constexpr Colour Selected{0x3f / 255.f, 0xdc / 255.f, 0xcb / 255.f, 0.45f};
    for (const Rect& rect : selected) {
        quads.push_back({.corners = rect.Corners(), .colours = Selected});
    }
    if (showsCaret) {
        Colour ink = TextStyle::Ink;
        quads.push_back({.corners = caret.Corners(), .colours = ink});
    }
}

}  // namespace engine
