#pragma once

#include <vector>

#include "engine/scene/SceneObject.h"

namespace match3 {

// The four rockets of the cross rocket, one for each direction, and their trails. Whoever uses the
// booster lets them fly.
class CrossRocketBooster : public engine::Component {
    REFLECTED(engine::Component)

    std::vector<engine::Ref<engine::SceneObject>> rockets;
    std::vector<engine::Ref<engine::SceneObject>> rocketsTrail;
};

}  // namespace match3
