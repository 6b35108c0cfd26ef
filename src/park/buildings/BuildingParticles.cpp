#include "engine/motion/Particles.h"
#include "engine/scene/SceneObject.h"

namespace park {

// Plays particles each time its object appears.
class BuildingParticles : public engine::Component {
    REFLECTED(engine::Component)
    engine::Refs<engine::Particles> particles;

    void WhenEnabled() override {
        for (engine::Particles* each : particles) {
            each->Play();
        }
    }
};

FIELDS(BuildingParticles, particles)

}  // namespace park
