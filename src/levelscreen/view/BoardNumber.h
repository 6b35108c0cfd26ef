#pragma once

#include <optional>

#include "engine/draw/Renderer.h"
#include "engine/text/TextPainter.h"

namespace levelscreen {

// A number on a thing on the board: the moves that a cap brings, or that are left to a bomb.
class BoardNumber : public engine::Renderer {
    REFLECTED(engine::Renderer)

    int number = 0;
    float height = 0.2f;  // of its letters, in units of the board

    // On the part of that name, if somebody looks.
    static void Show(const engine::Component& who, int number,
                     std::string_view part = "art/number");

    void Paint(const engine::Brush& brush) const override;

private:
    mutable std::optional<int> known;
    mutable engine::TextStyle style;
    mutable engine::TextLayout layout;
    mutable engine::TextPainter painter;
};

}  // namespace levelscreen
