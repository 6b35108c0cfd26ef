#include "engine/canvas/RawImage.h"

namespace engine {

FIELDS(RawImage, picture, part)

void RawImage::AddQuads(std::vector<Quad>& quads) const {
    const Picture* found = shown.Find(picture);
    ImageId drawn = found ? found->image : image;
    if (found || image != WhiteImage) {
        quads.push_back({.image = drawn, .corners = CornersOf(Area()), .texture = CornersOf(part)});
    }
}

}  // namespace engine
