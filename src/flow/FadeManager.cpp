#include "flow/FadeManager.h"

#include "engine/base/Maths.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"

namespace flow {

FIELDS(FadeManager, FadeImage)

void FadeManager::WhenCreated() {
    instance = this;
    if (!FadeImage) {
        FadeImage = Object().Get<engine::Image>();
    }
}

void FadeManager::Fade(bool showing, float duration) {
    _isInTransition = true;
    _isShowing = showing;
    _duration = duration;
    _transition = showing ? 0 : 1;
}

void FadeManager::Fade(bool showing, float duration, engine::Colour colour) {
    _color = colour;
    Fade(showing, duration);
}

void FadeManager::EachStep() {
    if (!_isInTransition) {
        return;
    }
    const float part = engine::Time::Delta() / _duration;
    _transition += _isShowing ? part : -part;
    FadeImage->colour =
        engine::Mix(engine::Colour{1, 1, 1, 0}, _color, engine::Clamp01(_transition));
    _isInTransition = _transition >= 0 && _transition <= 1;
}

}  // namespace flow
