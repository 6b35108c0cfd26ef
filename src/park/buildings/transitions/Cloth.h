#pragma once

#include "engine/draw/PictureByName.h"
#include "engine/draw/PictureName.h"
#include "engine/draw/Renderer.h"

namespace park {

// A cloth that hides a building while people work on it, and slides to the ground at the end. Its
// object stands at the building's feet; clips move its numbers.
class Cloth : public engine::Renderer {
    REFLECTED(engine::Renderer)

    engine::PictureName picture;
    engine::Vec2 size{400, 400};  // of what it covers
    float shoulders = 0.9f;       // how wide it is at the top, as a part of that

    float lowered = 1;  // 0: still held over the roof, 1: it hangs down to the ground
    float fallen = 0;   // 1: all of it lies there
    float stir = 0;     // how much somebody below it pushes it about

    void Paint(const engine::Brush& brush) const override;

private:
    struct Point {
        engine::Vec2 place;
        float light;
    };
    Point At(float across, float down) const;

    mutable engine::PictureByName shown;
};

}  // namespace park
