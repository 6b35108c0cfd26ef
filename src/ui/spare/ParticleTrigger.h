#pragma once

#include "engine/motion/Particles.h"

namespace ui {

// A switch for new particles.
class ParticleTrigger : public engine::Component {
    REFLECTED(engine::Component)
    engine::Refs<engine::Particles> particleSystems;

    void Trigger() { SetTrigger(!m_state); }
    void SetTrigger(bool state);

private:
    bool m_state = true;
};

}  // namespace ui
