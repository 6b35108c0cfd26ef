#pragma once

#include <functional>
#include <string>

#include "engine/motion/ClipPlayer.h"
#include "engine/scene/Routine.h"
#include "engine/scene/SceneObject.h"

namespace sdk {

// Plays the clips OpenWindow and CloseWindow of the player on its object; on a screen that stands
// upright OpenWindowPortrait and CloseWindowPortrait, if there are any. One clip ends before the
// other begins.
class WindowAnimatorController : public engine::Component {
    REFLECTED(engine::Component)

    void PlayOpenAnimation(std::function<void()> finished);
    void PlayCloseAnimation(std::function<void()> finished);
    void StopAnimation();

private:
    engine::Routine Open(std::function<void()> finished);
    engine::Routine Close(std::function<void()> finished);
    engine::ClipPlayer& Animation() const { return Object().Need<engine::ClipPlayer>(); }
    std::string ClipName(const std::string& name) const;
};

}  // namespace sdk
