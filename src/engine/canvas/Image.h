#pragma once

#include <string>

#include "engine/canvas/Fill.h"
#include "engine/canvas/Graphic.h"
#include "engine/draw/PictureByName.h"
#include "engine/draw/PictureName.h"

namespace engine {

// A picture that fills its rectangle:
//
//     paper: Image panel, size 960 800
//     time: Image ring, size 80, filled 0.3, fillMethod Radial360
//
// One that has borders keeps its corners and stretches only what lies between them. The picture
// "white" is a plain area of the image's colour; without any picture there is nothing to see.
class Image : public Graphic {
    REFLECTED(Graphic)

    PictureName picture;

    bool keepShape = false;  // as large as its own proportions allow, held at the pivot
    bool covers = false;     // fills all of it in its own proportions; what has no room is cut off
    bool tiled = false;      // repeated, not stretched
    bool flipX = false;
    bool flipY = false;

    float filled = 1;  // how much of it shows
    FillMethod fillMethod = FillMethod::Horizontal;
    FillFrom fillFrom = FillFrom::Usual;
    bool clockwise = true;

    const Picture* Shown() const { return shown.Find(picture); }

    // Makes its rectangle as large as the picture.
    void TakeOwnSize();

protected:
    void AddQuads(std::vector<Quad>& quads) const override;
    bool StaysInside() const override { return true; }

private:
    mutable PictureByName shown;
};

}  // namespace engine
