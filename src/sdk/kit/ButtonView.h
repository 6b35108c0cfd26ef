#pragma once

#include "engine/canvas/Button.h"
#include "engine/scene/SceneObject.h"
#include "sdk/kit/AnimatedElement.h"

namespace sdk {

// A button that waits for an answer: something turns in place of its word.
class ButtonView : public engine::Component {
    REFLECTED(engine::Component)

    engine::Button& ButtonSelf() const { return Object().Need<engine::Button>(); }
    void StartLoading() { SetLoading(true); }
    void FinishLoading() { SetLoading(false); }
    void EnableButton(bool enabled) { ButtonSelf().interactable = enabled; }

private:
    void SetLoading(bool isLoading);
};

}  // namespace sdk
