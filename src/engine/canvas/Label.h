#pragma once

#include <string>

#include "engine/canvas/Graphic.h"
#include "engine/canvas/LabelStyle.h"
#include "engine/text/TextPainter.h"

namespace engine {

// A text in the middle of its rectangle, unless its flow says otherwise:
//
//     title: Label "Level 12", style title, size 480 100
//     hint: Label $hint, letterSize 30, colour #9c5630, align Left, down Top
//
// Its colour is that of the letters; left white in a file, it is the style's. With `smallest`
// alone, letters shrink from their usual size as far as that to fit in.
class Label : public Graphic, public TextFlow {
    REFLECTED(Graphic)
    Label();

    std::string text;
    int revealed = -1;  // only the first so many characters show; -1: all

    // In place of the style's; 0 and transparent leave it as it is.
    float letterSize = 0;
    Colour contour{0, 0, 0, 0};  // the colour of contour and shadow

    void SetText(std::string newText) { text = std::move(newText); }

    // All of a style, its colour too.
    void SetStyle(StyleName name);
    // Letters that no other label has.
    void SetLook(TextStyle look);
    TextStyle Look() const;

    // As the text stands in its rectangle now. It is laid out anew only when something has changed.
    const TextLayout& Layout() const;

    float PreferredSize(Axis axis) const override;

    void Paint(const Brush& brush) const override;
    void WhenCreated() override;

private:
    StyleName style = "text";
    TextStyle ownLook;  // without a style

    // What was looked up or laid out last.
    mutable std::string knownStyle;
    mutable Ref<LabelStyle> found;
    struct Made {
        std::string text;
        TextStyle look;
        TextFlow flow;
        Vec2 box{-1, -1};
        int revealed = -1;
        Vec2 preferred;
    };
    mutable Made made;
    mutable TextLayout layout;
    mutable TextPainter painter;
};

}  // namespace engine
