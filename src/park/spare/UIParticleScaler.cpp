#include "park/camera/CameraController.h"

namespace park {

// Particles of the interface that grow with what the park's camera shows.
class UIParticleScaler : public engine::Component {
    REFLECTED(engine::Component)
    float additionalScale = 1;

    void EachLateStep() override {
        if (const CameraController* camera = CameraController::Instance()) {
            float scale = camera->Scale() * additionalScale;
            Object().SetScale({scale, scale, scale});
        }
    }
};

FIELDS(UIParticleScaler, additionalScale)

}  // namespace park
