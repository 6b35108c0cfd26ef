/*
 * Cuts the image's quads at the times of the gradient's colours and colours the corners of each
 * piece.
 */
#include "ui/spare/GradientImage.h"

#include "ui/widgets/CutBar.h"

namespace ui {

using engine::GradientMode;
using engine::Quad;

FIELDS(GradientImage, gradient)

void GradientImage::AddQuads(std::vector<Quad>& quads) const {
    std::vector<Quad> whole;
    Image::AddQuads(whole);
    engine::Rect area = Area();
    std::vector<float> ends;
    for (const engine::GradientColour& key : gradient.colours) {
        ends.push_back(key.time);
    }
    // The last piece reaches the bar's end: keys at 0.3 and 0.7 give 0 to 0.3, 0.3 to 0.7 and 0.7
    // to 1.
    ends.push_back(1);
    float from = 0;
    for (float end : ends) {
        for (Quad& piece : CutBar(whole, area, Direction::Horizontal, from, end)) {
            for (int i = 0; i < 4; ++i) {
                float along = (piece.corners[i].x - area.x) / area.width;
                // In Fixed mode a whole piece has the colour of its end.
                piece.colours[i] = gradient.At(gradient.mode == GradientMode::Fixed ? end : along);
            }
            quads.push_back(piece);
        }
        from = end;
    }
}

}  // namespace ui
