#pragma once

#include <string>

#include "engine/motion/Animator.h"

namespace park {

class Figure;
class MovementController;

// What a character or a thing of the park does besides walking: sit, wave, open. Its animator has a
// parameter for each of them, and "forward", how fast he walks.
class CharacterAnimatorController : public engine::Component {
    REFLECTED(engine::Component)
    static constexpr const char* FORWARD = "forward";
    static constexpr const char* BLOCK_MOVE_TAG = "BlockMove";  // of states in which nobody walks

    bool moveCamera = false;  // the camera follows him
    float cameraLerpValue = 3;
    float forwardDampTime = 0.1f;

    engine::Ref<engine::Animator> Animator;
    engine::Ref<MovementController> MovementAgent;
    engine::Ref<Figure> Renderer;  // as he looks now; null for a thing

    bool isSetAnimationEnd = false;   // what was played last is over
    bool isWaitEndAnimation = false;  // or goes on
    std::string currentAnimation;

    enum class Play { ForTime, Once };
    // Once: it ends by itself. What he can't do is over at once, and so is all else that he did.
    void PlayAnimation(const std::string& animName, float animTime, Play play);
    // On or off, without an end.
    void PlayBoolAnimation(const std::string& animName, bool isPlay);
    void ResetAnimation(const std::string& animName) { PlayBoolAnimation(animName, false); }
    void ResetAnimations();
    void AnimationEnd();  // what was played is over

    bool HasAnimation(const std::string& animName) const;
    bool IsCanMove() const;

    void WhenCreated() override;
    void WhenDisabled() override;
    void EachStep() override;

private:
    void DoOnly(const std::string& animName);  // "" for nothing
    void StopAll();

    int played = 0;  // how many so far: the end of an earlier one means nothing
};

}  // namespace park
