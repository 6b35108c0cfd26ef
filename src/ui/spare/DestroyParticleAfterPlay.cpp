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

// Awaits CameraController: UIParticleScaler, which keeps particles as large as the park, too.

}  // namespace ui
