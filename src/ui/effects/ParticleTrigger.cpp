#include "engine/motion/Particles.h"

namespace ui {

// A switch for new particles.
class ParticleTrigger : public engine::Component {
    REFLECTED(engine::Component)
    engine::Refs<engine::Particles> particleSystems;

    void Trigger() { SetTrigger(!m_state); }
    void SetTrigger(bool state) {
        m_state = state;
        for (auto& particles : particleSystems) {
            particles->SetEmitting(state);
        }
    }

private:
    bool m_state = true;
};

FIELDS(ParticleTrigger, particleSystems)
METHODS(ParticleTrigger, Trigger, SetTrigger)

}  // namespace ui
