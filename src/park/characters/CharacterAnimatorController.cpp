/*
 * Plays actions by setting animator parameters and keeps track of whether the last one is over.
 * PlayAnimation marks an action as awaited, and AnimationEnd turns that into a finished one,
 * whether it is called by the timer, on disabling or from outside. Apart from that, each step
 * passes the walking speed to the animator and, if asked, leads the camera after the character.
 */
#include "park/characters/CharacterAnimatorController.h"

#include "core/util/InvokeHelper.h"
#include "engine/base/FindIn.h"
#include "engine/base/IfAlive.h"
#include "park/camera/CameraController.h"
#include "park/characters/BaseCharacter.h"
#include "park/characters/MainCharacterAI.h"
#include "park/characters/MovementController.h"

namespace park {

FIELDS(CharacterAnimatorController, moveCamera, cameraLerpValue, forwardDampTime)
METHODS(CharacterAnimatorController, AnimationEnd)

void CharacterAnimatorController::WhenCreated() {
    MovementAgent = Object().Get<MovementController>();
    Animator = Object().Find<engine::Animator>(engine::Inactive::Include);
}

void CharacterAnimatorController::WhenDisabled() {
    // Whoever waits for the end isn't left waiting when the object is switched off midway.
    AnimationEnd();
}

void CharacterAnimatorController::EachStep() {
    if (Animator && MovementAgent) {
        Animator->SetFloat(FORWARD, MovementAgent->GetCurrentSpeed(), forwardDampTime);
    }
    CameraController* camera = moveCamera ? CameraController::Instance() : nullptr;
    if (camera) {
        camera->MoveCameraByTargetPosition(Object().Need<BaseCharacter>().GetPosition(),
                                           cameraLerpValue);
    }
}

bool CharacterAnimatorController::HasAnimation(const std::string& animName) const {
    // True also means that Animator and its machine exist, which PlayAnimation and
    // PlayBoolAnimation rely on without asking again.
    return Animator && Animator->machine &&
           engine::FindIn(Animator->machine->parameters, animName,
                          &engine::AnimatorParameter::name);
}

bool CharacterAnimatorController::IsCanMove() const {
    return Animator && Animator->machine && Animator->StateTag() != BLOCK_MOVE_TAG;
}

void CharacterAnimatorController::PlayAnimation(const std::string& animName, float animTime,
                                                Play play) {
    // Counted even if the action turns out to be missing, so that a timer still running from
    // before loses its say.
    ++played;
    isWaitEndAnimation = true;
    isSetAnimationEnd = false;
    if (!HasAnimation(animName)) {
        // This works only because isWaitEndAnimation was set above: without it AnimationEnd would
        // do nothing, and the action would never count as over.
        AnimationEnd();
        StopAll();
        return;
    }
    // No timer is started for Once, so its end has to come through AnimationEnd.
    if (play == Play::Once) {
        Animator->SetTrigger(animName);
        currentAnimation = animName;
        return;
    }
    DoOnly(animName);
    currentAnimation = animName;
    core::InvokeHelper::Invoke(
        [self = engine::Ref(this), number = played] {
            // The object may be gone by now, or play something else: if number 4 was to last 5
            // seconds and number 5 began after 2, the timer of 4 finds 5 here and leaves it alone.
            if (self && self->played == number) {
                self->ResetAnimations();
            }
        },
        animTime);
}

void CharacterAnimatorController::DoOnly(const std::string& animName) {
    if (!Animator || !Animator->machine) {
        return;
    }
    for (const engine::AnimatorParameter& one : Animator->machine->parameters) {
        // The speed is a number that EachStep sets, not a switch to be turned off.
        if (one.name != FORWARD) {
            Animator->SetBool(one.name, one.name == animName);
        }
    }
}

void CharacterAnimatorController::StopAll() {
    if (MovementAgent) {
        MovementAgent->ForceStop();
    }
    if (auto* ai = Object().Get<MainCharacterAI>()) {
        ai->Finish();
        ai->StartIdle();
    }
}

void CharacterAnimatorController::PlayBoolAnimation(const std::string& animName, bool isPlay) {
    if (HasAnimation(animName)) {
        Animator->SetBool(animName, isPlay);
    }
}

void CharacterAnimatorController::ResetAnimations() {
    DoOnly("");
    AnimationEnd();
}

void CharacterAnimatorController::AnimationEnd() {
    // A second call changes nothing, so an end may be reported from several sides.
    if (isWaitEndAnimation) {
        isWaitEndAnimation = false;
        isSetAnimationEnd = true;
        currentAnimation.clear();
    }
}

}  // namespace park
