#pragma once

#include <vector>

#include "engine/canvas/Image.h"

namespace ui {

// Gives pictures the brown of old photographs.
class SepiaEffectController : public engine::Component {
    REFLECTED(engine::Component)

    bool _autoApply = false;              // to all images below it, when it is switched on
    engine::Material _material{"sepia"};  // what they get then; without an effect they keep theirs
    float _intensity = 1;                 // 0: none of it
    engine::Vec3 _rgb{1.15f, 0.9f, 0.6f};
    engine::Refs<engine::Image> _targetImages;

    void SetApplied(bool isEnabled);
    void CopyValuesFromMaterial();  // of the first image

    void WhenEnabled() override;
};

}  // namespace ui
