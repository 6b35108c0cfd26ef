#include "core/util/InvokeHelper.h"
#include "park/characters/AnimationObject.h"
#include "park/characters/CharacterAnimatorController.h"
#include "park/characters/Characters.h"
#include "ui/anim/AnimationObjectsActivator.h"

// What the animators of the park's people, animals and things do besides in their states.

namespace park {

using engine::Animator;
using engine::StateBehaviour;

static CharacterAnimatorController* ControllerOf(const Animator& animator) {
    return animator.Object().FindAbove<CharacterAnimatorController>();
}

static ui::AnimationObjectsActivator* ThingsOf(const Animator& animator) {
    return animator.Object().Get<ui::AnimationObjectsActivator>();
}

// Shows what belongs to an animation while it lasts, a broom or a dream, and tells at its end that
// it is over.
class CallEvent : public StateBehaviour {
    REFLECTED(StateBehaviour)

    bool onlyActivate = false;
    std::string AnimationName;  // the activator knows what belongs to it

    void WhenEntered(Animator& animator) override { Show(animator, true); }
    void WhenLeft(Animator& animator) override {
        CharacterAnimatorController* controller = onlyActivate ? nullptr : ControllerOf(animator);
        if (controller) {
            controller->AnimationEnd();
        }
        Show(animator, false);
    }

private:
    void Show(const Animator& animator, bool shown) const {
        if (auto* things = ThingsOf(animator)) {
            things->SetActiveObject(AnimationName, shown);
        }
    }
};

class CallEventWithDelay : public CallEvent {
    REFLECTED(CallEvent)

    float delay = 0;

    void WhenEntered(Animator& animator) override {
        core::InvokeHelper::Invoke(
            [things = engine::Ref(ThingsOf(animator)), name = AnimationName] {
                if (things) {
                    things->SetActiveObject(name, true);
                }
            },
            delay);
    }
};

// For a group of states.
class CallEventStateMachine : public CallEvent {
    REFLECTED(CallEvent)
};

// Reaching this state is the end of that animation.
class CallEventOnEnter : public StateBehaviour {
    REFLECTED(StateBehaviour)

    std::string AnimationName;

    void WhenEntered(Animator& animator) override { End(animator); }

protected:
    void End(const Animator& animator) const {
        CharacterAnimatorController* controller = ControllerOf(animator);
        if (controller && controller->currentAnimation == AnimationName) {
            controller->AnimationEnd();
        }
    }
};

class CallEventOnUpdate : public CallEventOnEnter {
    REFLECTED(CallEventOnEnter)

    void EachStep(Animator& animator) override { End(animator); }
};

// Forgets what he was told to do: who walks has got up.
class ResetTrigger : public StateBehaviour {
    REFLECTED(StateBehaviour)

    std::vector<std::string> resetTriggers;
    bool onEnter = true;  // else when the state is left

    void WhenEntered(Animator& animator) override { Reset(animator, true); }
    void WhenLeft(Animator& animator) override { Reset(animator, false); }

private:
    void Reset(Animator& animator, bool entered) const {
        for (const std::string& name : resetTriggers) {
            if (entered == onEnter) {
                animator.ResetTrigger(name);
            }
        }
    }
};

// What somebody does makes somebody else do something.
class SetTargetTriggerOnExit : public StateBehaviour {
    REFLECTED(StateBehaviour)

    std::string targetName;
    std::string variableName;

    void WhenLeft(Animator&) override {
        const BaseCharacter* character = Characters::GetCharacterByName(targetName);
        const AnimationObject* thing =
            character ? nullptr : AnimationObject::GetFirstAnimationObjectByName(targetName);
        const CharacterAnimatorController* controller = character ? character->AnimController.Get()
                                                        : thing   ? thing->AnimController.Get()
                                                                  : nullptr;
        if (controller && controller->Animator) {
            controller->Animator->SetTrigger(variableName);
        }
    }
};

FIELDS(CallEvent, onlyActivate, AnimationName)
FIELDS(CallEventWithDelay, delay)
FIELDS(CallEventStateMachine)
FIELDS(CallEventOnEnter, AnimationName)
FIELDS(CallEventOnUpdate)
FIELDS(ResetTrigger, resetTriggers, onEnter)
FIELDS(SetTargetTriggerOnExit, targetName, variableName)

}  // namespace park
