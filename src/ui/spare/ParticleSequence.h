#pragma once

#include <vector>

#include "engine/motion/Particles.h"
#include "engine/scene/Routine.h"

namespace ui {

// Lets particles appear one by one at told places, over and over, for as long as it is switched on.
class ParticleSequence : public engine::Component {
    REFLECTED(engine::Component)

    struct EmitParams {
        REFLECTED()
        engine::Vec3 position;
        engine::Colour color;
        float size = 0;  // in place of what the particles are told; 0: as they are
        float life = 0;  // seconds
    };
    struct SequencePart {
        REFLECTED()
        float delay = 0.5f;  // seconds before it
        std::vector<EmitParams> emitParams;
    };

    engine::Ref<engine::Particles> particleSystem;
    std::vector<SequencePart> sequence;

    void WhenEnabled() override { playing = Play().Start(); }
    void WhenDisabled() override { playing.Stop(); }

private:
    engine::Routine Play();

    engine::RoutineHandle playing;
};

}  // namespace ui
