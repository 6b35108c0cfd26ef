#include "engine/canvas/Image.h"
#include "engine/motion/Animator.h"
#include "engine/scene/SceneObject.h"

namespace ui {

// A band of light that sweeps over its image: a clip moves `shineLocation` from 0 to 1.
class ShineHelper : public engine::Component {
    REFLECTED(engine::Component)
    engine::Material shineMaterial{"shine"};
    float speed = 0.35f;  // of the animator on its object
    float shineWidth = 0.035f;
    float shineLocation = 0;
    float power = 0.5f;

    void WhenStarted() override {
        _image = Object().Get<engine::Image>();
        _image->material = shineMaterial;
        _image->material.SetNumber("_ShineWidth", shineWidth);
        _image->material.SetNumber("_Power", power);
        if (auto* animator = Object().Get<engine::Animator>()) {
            animator->speed = speed;
        }
    }
    void EachStep() override { _image->material.SetNumber("_ShineLocation", shineLocation); }

private:
    engine::Ref<engine::Image> _image;
};

FIELDS(ShineHelper, shineMaterial, speed, shineWidth, shineLocation, power)

}  // namespace ui
