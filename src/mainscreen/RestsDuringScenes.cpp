#include "engine/canvas/CanvasGroup.h"
#include "engine/input/Input.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"
#include "story/graph/ActionManager.h"

namespace mainscreen {

// The park's buttons take no touch while a scene plays, nor right after it: a finger that was still
// tapping through the talk means none of them.
class RestsDuringScenes : public engine::Component {
    REFLECTED(engine::Component)

    float secondsAfter = 0.4f;
    float secondsAfterTap = 0.8f;  // of somebody who taps on

    void EachStep() override {
        const bool taps = engine::Input::Main().phase == engine::Pointer::Phase::Pressed;
        left = story::ActionManager::Plays() ? secondsAfter
               : left > 0 && taps            ? secondsAfterTap
                                             : left - engine::Time::StepSeconds;
        Object().Need<engine::CanvasGroup>().interactable = left <= 0;
    }

private:
    float left = 0;
};

FIELDS(RestsDuringScenes, secondsAfter, secondsAfterTap)

}  // namespace mainscreen
