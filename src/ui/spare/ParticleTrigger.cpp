/*
 * Switches emission for a whole list of particle systems and remembers the state, so that Trigger
 * can reverse it.
 */
#include "ui/spare/ParticleTrigger.h"

namespace ui {

FIELDS(ParticleTrigger, particleSystems)
METHODS(ParticleTrigger, Trigger, SetTrigger)

void ParticleTrigger::SetTrigger(bool state) {
    m_state = state;
    for (engine::Particles* particles : particleSystems) {
        particles->SetEmitting(state);
    }
}

}  // namespace ui
