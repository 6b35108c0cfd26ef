#pragma once

#include "engine/motion/Animator.h"
#include "engine/scene/SceneObject.h"

namespace sdk {

// Something that comes and goes as the animator on its object says.
class AnimatedElement : public engine::Component {
    REFLECTED(engine::Component)

    void Show() { Object().Need<engine::Animator>().SetBool("Visible", true); }
    void Hide() { Object().Need<engine::Animator>().SetBool("Visible", false); }
};

// ... and something that can be busy.
class LoaderView : public engine::Component {
    REFLECTED(engine::Component)

    void ShowLoader() { Object().Need<engine::Animator>().SetBool("Loading", true); }
    void HideLoader() { Object().Need<engine::Animator>().SetBool("Loading", false); }
};

}  // namespace sdk
