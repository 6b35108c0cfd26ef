#include "engine/motion/Particles.h"

namespace ui {

// Lets clips start one of several particle effects, by its number.
class ParticlesEmissionController : public engine::Component {
    REFLECTED(engine::Component)
    engine::Refs<engine::Particles> particles;
    bool includeChildren = true;

    void AnimationHandler(int number) {
        if (number >= 0 && number < std::ssize(particles)) {
            includeChildren ? particles[number]->Restart() : particles[number]->RestartAlone();
        }
    }
};

FIELDS(ParticlesEmissionController, particles, includeChildren)
METHODS(ParticlesEmissionController, AnimationHandler)

}  // namespace ui
