#include "engine/canvas/Photo.h"

#include <algorithm>

#include "engine/base/Maths.h"

namespace engine {

FIELDS(Photo)

void Photo::Take(const Camera& taking, int mask, Vec2 pixels, const std::string& file) {
    Forget();
    camera = &taking;
    cullingMask = mask;
    auto whole = [](float side) { return std::max(static_cast<float>(RoundHalfEven(side)), 1.f); };
    image = ImageTable::Add({.kind = ImageSource::Kind::Photo,
                             .file = file,
                             .size = {whole(pixels.x), whole(pixels.y)}});
}

void Photo::Forget() {
    ImageTable::Remove(image);
    image = WhiteImage;
}

bool Photo::IsDue() const {
    return camera && image != WhiteImage && !ImageTable::IsTaken(image);
}

}  // namespace engine
