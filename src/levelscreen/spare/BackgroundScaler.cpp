#include <algorithm>

#include "engine/draw/Camera.h"
#include "engine/scene/SceneObject.h"

namespace levelscreen {

// Lets a background grow with what a camera sees.
class BackgroundScaler : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Camera> targetCamera;
    float minSize = 5;  // up to here it is as large as it was made
    float multiplier = 0.2f;

    void EachLateStep() override {
        float scale = std::max(minSize, targetCamera->halfHeight) * multiplier;
        Object().SetScale({scale, scale, scale});
    }
};

FIELDS(BackgroundScaler, targetCamera, minSize, multiplier)

}  // namespace levelscreen
