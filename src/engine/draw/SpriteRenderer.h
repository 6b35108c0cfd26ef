#pragma once

#include <string>

#include "engine/draw/PictureByName.h"
#include "engine/draw/PictureName.h"
#include "engine/draw/Renderer.h"

namespace engine {

// One picture in the world:
//
//     tree: SpriteRenderer tree-2, origin 0.5 0.1, at 3 0 7
class SpriteRenderer : public Renderer {
    REFLECTED(Renderer)

    PictureName picture;
    Vec2 origin{0.5f, 0.5f};  // what of it lies at the object's place, in parts of its size
    float unit = 256;         // how many of the picture's own units make one of the world
    bool flipX = false;
    bool flipY = false;

    // In units of the world; 0 without a picture.
    Vec2 Size() const;
    Rect Area() const;  // what it covers around its object's place

    void Paint(const Brush& brush) const override;

private:
    mutable PictureByName shown;
};

}  // namespace engine
