/*
 * Draws a part of a picture over the rectangle and repeats the picture where the part reaches
 * beyond it. A picture found by name goes before the image set by code; with neither, nothing is
 * drawn.
 */
#include "engine/canvas/RawImage.h"

#include <algorithm>
#include <cmath>

namespace engine {

FIELDS(RawImage, picture, part)

void RawImage::AddQuads(std::vector<Quad>& quads) const {
    const Picture* found = shown.Find(picture);
    ImageId drawn = found ? found->image : image;
    if (!found && image == WhiteImage) {
        return;
    }
    // One quad for each time that the picture begins.
    Rect area = Area();
    Vec2 scale{area.width / part.width, area.height / part.height};
    // Only the fraction matters: a start of -0.25 becomes 0.75.
    Vec2 start{part.x - std::floor(part.x), part.y - std::floor(part.y)};
    Vec2 end = start + part.Size();
    // Each round goes on to the next whole number. A part from 0.5 with a width of 1 gives two
    // quads, 0.5 to 1 and 1 to 1.5, the latter reading the texture from 0 to 0.5.
    for (float y = start.y; y < end.y; y = std::floor(y) + 1) {
        for (float x = start.x; x < end.x; x = std::floor(x) + 1) {
            Vec2 size{std::min(std::floor(x) + 1, end.x) - x,
                      std::min(std::floor(y) + 1, end.y) - y};
            Vec2 corner = area.Min() + (Vec2(x, y) - start) * scale;
            Vec2 shownSize = size * scale;
            quads.push_back(
                {.image = drawn,
                 .corners = Rect{corner.x, corner.y, shownSize.x, shownSize.y}.Corners(),
                 .texture = Rect{x - std::floor(x), y - std::floor(y), size.x, size.y}.Corners()});
        }
    }
}

}  // namespace engine
