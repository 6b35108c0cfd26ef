#pragma once

#include <functional>
#include <string>

#include "engine/motion/TweenClips.h"

namespace ui {

// Plays, pauses and rewinds clips of tweens by their names.
class UITweenClipCollectionController : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::TweenClips> _tweenCollection;

    // The first of that name; null when there is none.
    engine::TweenClip* GetClip(const std::string& animationName) const;

    void PlayAnimation(const std::string& animationName);
    // `callback` may be empty; then whoever was called last time is called again.
    void PlayAnimationWithCallback(const std::string& animationName, std::function<void()> callback,
                                   float delay = 0);
    void PauseAnimation(const std::string& animationName);
    void StopAnimation();  // all clips stand at their beginning

private:
    engine::TweenClip* Play(const std::string& animationName);
};

}  // namespace ui
