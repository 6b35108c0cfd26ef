#pragma once

#include <string>

#include "engine/canvas/Image.h"
#include "engine/draw/PictureName.h"

namespace ui {

// Lets an image cover everything but a hole, which has the shape of a picture. Places and sizes are
// pixels of the screen. Changes show after ApplyParams().
class UIImageMaskController : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Image> mask;
    bool isOn = true;
    engine::PictureName texture;
    engine::Vec2 position;        // where the hole's pivot lies
    engine::Vec2 size{100, 100};  // as it is at scale 1
    engine::Vec2 pivot{0.5f, 0.5f};
    engine::Vec2 scale{1, 1};
    engine::Vec2 slice;  // so much of each end isn't stretched with it
    float opacity = 1;   // of the cover
    float additive = 0;  // how far the hole is covered too
    bool flipXY = false;
    bool mirrorX = false;
    bool mirrorY = false;
    bool ApplyOnAwake = false;

    void ApplyParams();

    void WhenCreated() override {
        if (ApplyOnAwake) {
            ApplyParams();
        }
    }
};

}  // namespace ui
