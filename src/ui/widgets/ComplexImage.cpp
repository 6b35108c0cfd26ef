#include "ui/widgets/ComplexImage.h"

#include <algorithm>

#include "ui/widgets/CutBar.h"

namespace ui {

using engine::Quad;

NAMES(Direction, Vertical, Horizontal)
FIELDS(SpritePart, sprite, fillAmount)
FIELDS(ComplexImage, currentDirection, sprites)

void ComplexImage::AddQuads(std::vector<Quad>& quads) const {
    std::vector<Quad> whole;
    Image::AddQuads(whole);
    pictures.resize(sprites.size());
    std::vector<float> ends{1};
    for (const SpritePart& part : sprites) {
        ends.push_back(std::min(part.fillAmount, 1.f));
    }
    std::ranges::sort(ends);
    const engine::Picture* shown = Shown();
    float from = 0;
    for (float end : ends) {
        auto part = std::ranges::find_if(
            sprites, [end](const SpritePart& one) { return one.fillAmount >= end; });
        if (part != sprites.end()) {
            shown = pictures[part - sprites.begin()].Find(part->sprite);
        }
        for (Quad& piece : CutBar(whole, Area(), currentDirection, from, end)) {
            if (shown) {
                piece.image = shown->image;
                quads.push_back(piece);
            }
        }
        from = end;
    }
}

}  // namespace ui
