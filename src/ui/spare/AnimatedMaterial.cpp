#include "engine/base/Maths.h"
#include "engine/draw/Visual.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"

namespace ui {

// Lets a number of a picture's effect run from one value to another, rest, and begin again: a glow
// that comes and goes. All that have the same times do it together.
class AnimatedMaterial : public engine::Component {
    REFLECTED(engine::Component)
    std::string _paramName;
    float _from = 0;
    float _to = 1;
    float _duration = 1;  // seconds
    float _delay = 0;
    engine::Ref<engine::Visual> _targetImage;  // its own, unless told

    void WhenStarted() override {
        if (!_targetImage) {
            _targetImage = Object().Get<engine::Visual>();
        }
    }

    void EachStep() override {
        float time = static_cast<float>(std::fmod(engine::Time::Now(), _delay + _duration));
        float value = time < _duration ? engine::Mix(_from, _to, time / _duration) : _from;
        _targetImage->material.SetNumber(_paramName, value);
    }
};

FIELDS(AnimatedMaterial, _paramName, _from, _to, _duration, _delay, _targetImage)

}  // namespace ui
