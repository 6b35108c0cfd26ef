#include "engine/motion/Particles.h"
#include "engine/scene/SceneObject.h"

namespace ui {

// Takes its object away when the last particle is gone.
class DestroyParticleAfterPlay : public engine::Component {
    REFLECTED(engine::Component)

    void EachStep() override {
        if (!Object().Need<engine::Particles>().IsPlaying()) {
            Object().Destroy();
        }
    }
};

FIELDS(DestroyParticleAfterPlay)

}  // namespace ui
