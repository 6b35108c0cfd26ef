#pragma once

#include <optional>

#include "engine/base/Matrix.h"
#include "engine/draw/DrawList.h"
#include "engine/text/TextLayout.h"

namespace engine {

// Draws one text, frame after frame. A text at rest has letters made for its exact size, on whole
// pixels; one that moves or grows keeps the letters that it has.
class TextPainter {
public:
    // `place` leads from the layout to the screen, `scale` is how many pixels a unit has there when
    // nothing is being scaled.
    void Paint(DrawList& list, const TextLayout& text, const TextStyle& style, const Matrix& place,
               float scale, Colour tint = {});

private:
    void Watch(const Matrix& place, float scale);
    bool IsSharp(const Matrix& place) const;

    std::optional<Matrix> last;
    int stillFrames = 0;
    bool atRest = false;
    float letterScale = 1;  // that the letters are made for
};

}  // namespace engine
