#pragma once

#include <vector>

#include "engine/canvas/Image.h"
#include "ui/widgets/Direction.h"
#include "ui/widgets/SpritePart.h"

namespace ui {

// A bar that shows another picture on each stretch of its length; the last one goes on to the end.
// They are laid out like its own picture, so they need the same shape.
class ComplexImage : public engine::Image {
    REFLECTED(engine::Image)
    Direction currentDirection = Direction::Horizontal;
    std::vector<SpritePart> sprites;

protected:
    void AddQuads(std::vector<engine::Quad>& quads) const override;

private:
    mutable std::vector<engine::PictureByName> pictures;  // one for each of the sprites
};

}  // namespace ui
