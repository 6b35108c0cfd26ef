/*
 * Four ways to answer a change of a building's look: a sound, particles, a clip or tweens. None of
 * them overrides ShouldPlay, so type, state and skin name must all match before it says yes.
 * PlayAnimation itself checks nothing and starts the effect from the fields of its object.
 */
#include "audio/AudioManager.h"
#include "engine/motion/ClipPlayer.h"
#include "engine/motion/Particles.h"
#include "engine/motion/Tween.h"
#include "park/buildings/transitions/BuildingTransitionAnimation.h"

namespace park {

// These are the three values that ShouldPlay compares.
FIELDS(BuildingTransitionAnimation, targetType, targetState, targetSkinName)

class BuildingAudioTransition : public BuildingTransitionAnimation {
    REFLECTED(BuildingTransitionAnimation)

    audio::AudioClipType clipType = audio::AudioClipType::Custom;
    std::string customClipContainerName;
    std::string customClipName;

    void PlayAnimation() override {
        audio::AudioManager::PlaySound(clipType, {customClipContainerName, customClipName});
    }
};

class BuildingParticlesTransition : public BuildingTransitionAnimation {
    REFLECTED(BuildingTransitionAnimation)

    engine::Ref<engine::Particles> targetParticleSystem;

    void PlayAnimation() override {
        // The object may have been inactive until now, so it is switched on before the particles
        // start.
        Object().SetActive(true);
        targetParticleSystem->Play();
    }
};

class BuildingTransitionPlayable : public BuildingTransitionAnimation {
    REFLECTED(BuildingTransitionAnimation)

    std::string clip;
    engine::Ref<engine::ClipPlayer> animator;  // unless told, that on its object

    void PlayAnimation() override {
        // The player found on the first run is kept in animator, so later runs need no search.
        if (!animator) {
            animator = &Object().Need<engine::ClipPlayer>();
        }
        animator->Play(clip);
    }
};

class BuildingTweenTransition : public BuildingTransitionAnimation {
    REFLECTED(BuildingTransitionAnimation)

    std::string startId = "start";  // of tweens of its object

    void PlayAnimation() override {
        // An emptied startId falls back to the default name.
        engine::Tween::RestartAll(*this, startId.empty() ? "start" : startId);
    }
};

FIELDS(BuildingAudioTransition, clipType, customClipContainerName, customClipName)
FIELDS(BuildingParticlesTransition, targetParticleSystem)
FIELDS(BuildingTransitionPlayable, clip, animator)
FIELDS(BuildingTweenTransition, startId)

}  // namespace park
