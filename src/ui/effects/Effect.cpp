#include "ui/effects/Effect.h"

#include "engine/motion/Particles.h"
#include "engine/motion/Trail.h"

namespace ui {

class StopParticleEmitterEffectPart : public EffectPart {
    REFLECTED(EffectPart)
    engine::Ref<engine::Particles> particles;

    void Stop(float) override { particles->Stop(); }
    void Play(float) override { particles->Play(); }
};

// Lets a trail shrink away.
class StopTrailEffectPart : public EffectPart {
    REFLECTED(EffectPart)
    engine::Ref<engine::Trail> trailRenderer;

    void Stop(float duration) override { trailRenderer->seconds = duration; }
    void Play(float) override {}
};

FIELDS(EffectPart)
METHODS(EffectPart, Stop, Play)
FIELDS(Effect, effectParts)
FIELDS(StopParticleEmitterEffectPart, particles)
FIELDS(StopTrailEffectPart, trailRenderer)

}  // namespace ui
