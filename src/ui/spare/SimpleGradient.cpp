/*
 * Deals a flat list of colours out to quad corners, four per quad: with 2 quads, colours 4 to 7 go
 * to the second.
 */
#include "ui/spare/SimpleGradient.h"

namespace ui {

using engine::Colour;
using engine::Quad;

FIELDS(SimpleGradient, colors)

void SimpleGradient::Reshape(std::vector<Quad>& quads) const {
    if (colors.size() != quads.size() * 4) {
        colors.assign(quads.size() * 4, Colour{0, 0, 0, 0});
    }
    auto next = colors.begin();
    for (Quad& quad : quads) {
        for (Colour& corner : quad.colours) {
            corner = *next++;
        }
    }
}

}  // namespace ui
