#include "engine/draw/Visual.h"
#include "engine/scene/SceneObject.h"

namespace ui {

// Lets clips and tweens move a number of its picture's effect: they move `value`.
class AnimationMaterial : public engine::Component {
    REFLECTED(engine::Component)
    std::string _paramName;
    float value = 0;

    void EachStep() override {
        Object().Need<engine::Visual>().material.SetNumber(_paramName, value);
    }
};

FIELDS(AnimationMaterial, _paramName, value)

}  // namespace ui
