#pragma once

#include <string>
#include <string_view>

#include "engine/draw/PictureByName.h"
#include "engine/draw/Visual.h"

namespace engine {

// The layers of the world, from the back to the front. Code and data name them.
class SortingLayers {
public:
    // An unknown name counts as "Default".
    static int Number(std::string_view name);
    static void Add(std::string name);  // in front of all others
};

// A visual that stands in the world and is seen by cameras. Drawn by layer, then order, then from
// the far to the near, then as made. One below a canvas is drawn in its place among what is there.
class Renderer : public Visual {
    REFLECTED(Visual)

    std::string sortingLayer = "Default";
    int order = 0;
};

// One picture in the world:
//
//     tree: SpriteRenderer tree-2, origin 0.5 0.1, at 3 0 7
class SpriteRenderer : public Renderer {
    REFLECTED(Renderer)

    std::string picture;
    Vec2 origin{0.5f,
                0.5f};  // the point of it that lies at the object's place, in parts of its size
    float unit = 256;   // how many of the picture's own units make one of the world
    bool flipX = false;
    bool flipY = false;

    // In units of the world; 0 without a picture.
    Vec2 Size() const;

    void Paint(const Brush& brush) const override;

private:
    mutable PictureByName shown;
};

}  // namespace engine
