#include "engine/scene/SceneObject.h"
#include "ui/spare/ParticleSequence.h"

namespace ui {

// Plays one of several sequences, and the next one when told.
class ParticleSequenceSwitcher : public engine::Component {
    REFLECTED(engine::Component)
    engine::Refs<ParticleSequence> components;  // those on its object, unless told

    void WhenCreated() override {
        if (components.empty()) {
            std::vector<ParticleSequence*> own = Object().GetAll<ParticleSequence>();
            components.assign(own.begin(), own.end());
        }
        for (std::size_t i = 0; i < components.size(); ++i) {
            components[i]->SetEnabled(i == 0);
        }
    }

    void Switch() {
        if (!components.empty()) {
            components[m_current]->SetEnabled(false);
            m_current = (m_current + 1) % components.size();
            components[m_current]->SetEnabled(true);
        }
    }

private:
    std::size_t m_current = 0;
};

FIELDS(ParticleSequenceSwitcher, components)
METHODS(ParticleSequenceSwitcher, Switch)

}  // namespace ui
