/*
 * Keeps one photo's entry in the ImageTable and draws it so that it covers the area in its own
 * proportions. WhiteImage stands for having no photo, both for drawing and for IsDue.
 */
#include "engine/canvas/Photo.h"

#include <algorithm>

#include "engine/base/Maths.h"
#include "engine/canvas/PartThatCovers.h"
#include "engine/scene/SceneObject.h"

namespace engine {

FIELDS(Photo)

void Photo::Take(const Camera& taking, int mask, Vec2 pixels, const std::string& file) {
    // The former image has to go first, as its id is overwritten below.
    Forget();
    camera = &taking;
    cullingMask = mask;
    // At least one pixel a side, because PartThatCovers divides by the size.
    auto whole = [](float side) { return std::max(static_cast<float>(RoundHalfEven(side)), 1.f); };
    size = {whole(pixels.x), whole(pixels.y)};
    image = ImageTable::Add({.kind = ImageSource::Kind::Photo, .file = file, .size = size});
}

void Photo::Forget() {
    ImageTable::Remove(image);
    image = WhiteImage;
}

void Photo::AddQuads(std::vector<Quad>& quads) const {
    if (image != WhiteImage) {
        const Rect part = PartThatCovers(Area().Size(), size, Object().Rect()->Pivot());
        quads.push_back({.image = image, .corners = Area().Corners(), .texture = part.Corners()});
    }
}

bool Photo::IsDue() const {
    return camera && image != WhiteImage && !ImageTable::IsTaken(image);
}

}  // namespace engine
