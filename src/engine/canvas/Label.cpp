/*
 * Shows a text in a style, laid out in the label's rectangle. Look() puts the style together,
 * Layout() keeps the last layout until something it depends on differs, and Paint() and
 * PreferredSize() both go through Layout() first.
 */
#include "engine/canvas/Label.h"

#include "engine/data/Assets.h"

namespace engine {

FIELDS(Label, text, style, letterSize, contour, revealed, align, down, overflow, wrap, markup,
       smallest, largest)
METHODS(Label, SetText, SetStyle)

Label::Label() {
    touchable = false;
    align = TextAcross::Centre;
    down = TextDown::Middle;
}

void Label::WhenCreated() {
    Graphic::WhenCreated();
    // A label that is set to the default colour on purpose gets the style's as well.
    if (colour == Colour()) {
        colour = Look().colour;
    }
}

void Label::SetStyle(StyleName name) {
    style = std::move(name);
    colour = Look().colour;
}

void Label::SetLook(TextStyle look) {
    // Has to come before SetStyle, which takes the colour from Look().
    ownLook = std::move(look);
    SetStyle("");
}

TextStyle Label::Look() const {
    // The asset is looked up only when the name has changed.
    if (style != knownStyle) {
        knownStyle = style;
        found = style.empty() ? nullptr : Assets::Get<LabelStyle>(InFolder("styles", style));
    }
    TextStyle look = found ? *found : ownLook;
    if (letterSize > 0) {
        look.size = letterSize;
    }
    if (contour.a > 0) {
        look.contourColour = look.shadowColour = contour;
    }
    return look;
}

const TextLayout& Label::Layout() const {
    TextStyle look = Look();
    TextFlow flow = *this;
    bool fits = smallest > 0 || largest > 0;
    // With `smallest` alone, the usual size is the upper limit.
    if (fits && largest == 0) {
        flow.largest = look.size;
    }
    Vec2 box = Area().Size();
    if (text != made.text || look != made.look || flow != made.flow || box != made.box) {
        layout = TextLayout(text, look, flow, box);
        // The -1 belongs to a fresh layout, so that a limit on the characters is applied to it
        // again below.
        made = {text, look, flow, box, -1, layout.Preferred()};
        // One that fits its letters to its place would like them to be large.
        if (fits) {
            // `made` already has its copies of look and flow, so changing them here doesn't upset
            // the next comparison.
            look.size = flow.largest;
            flow.largest = 0;
            made.preferred = TextLayout(text, look, flow).Preferred();
        }
    }
    if (revealed != made.revealed) {
        made.revealed = revealed;
        layout.Reveal(revealed < 0 ? layout.Characters() : revealed);
    }
    return layout;
}

float Label::PreferredSize(Axis axis) const {
    // Called for what it leaves in `made`.
    Layout();
    return axis == Axis::Horizontal ? made.preferred.x : made.preferred.y;
}

void Label::Paint(const Brush& brush) const {
    Rect area = Area();
    const TextLayout& shown = Layout();
    // Letters may reach out of their rectangle, but not without end.
    float beyond = std::max(shown.Preferred().x, shown.Preferred().y) + shown.LetterSize();
    if (text.empty() || !brush.Shows({area.x - beyond, area.y - beyond, area.width + 2 * beyond,
                                      area.height + 2 * beyond})) {
        return;
    }
    TextStyle look = made.look;
    // The alpha goes into the tint instead. The label's colour is no part of what Layout()
    // compares, so fading a text doesn't lay it out anew.
    look.colour = colour.WithAlpha(1);
    painter.Paint(brush.list, shown, look, brush.toScreen * Matrix{.origin = area.Min()},
                  brush.scale, brush.tint * Colour{1, 1, 1, colour.a});
}

}  // namespace engine
