#include "audio/AnimationAudioEmitter.h"
#include "park/characters/CharacterAnimatorController.h"
#include "park/characters/Figure.h"

namespace park {

// The sounds of what somebody does. He isn't heard where he isn't seen.
class CharacterAnimationAudioEmitter : public audio::AnimationAudioEmitter {
    REFLECTED(audio::AnimationAudioEmitter)

    engine::Ref<CharacterAnimatorController> animatorController;  // unless told, his own

    void WhenCreated() override {
        if (!animatorController) {
            animatorController = Object().Get<CharacterAnimatorController>();
        }
    }
    void AnimationSound(std::string text) override {
        if (animatorController && animatorController->Renderer &&
            animatorController->Renderer->IsVisible()) {
            AnimationAudioEmitter::AnimationSound(std::move(text));
        }
    }
};

FIELDS(CharacterAnimationAudioEmitter, animatorController)

}  // namespace park
