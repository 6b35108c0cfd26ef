#pragma once

#include <string>

#include "engine/canvas/Graphic.h"
#include "engine/draw/PictureByName.h"
#include "engine/draw/PictureName.h"

namespace engine {

// A part of a picture, stretched over its rectangle. Code can give it an image that has no name: a
// photograph that was loaded, a picture of the screen.
class RawImage : public Graphic {
    REFLECTED(Graphic)

    PictureName picture;
    // From the lower left, in parts of the picture, which begins again where it ends.
    Rect part{0, 0, 1, 1};

    ImageId image = WhiteImage;  // when there is no picture

protected:
    void AddQuads(std::vector<Quad>& quads) const override;
    bool StaysInside() const override { return true; }

private:
    mutable PictureByName shown;
};

}  // namespace engine
