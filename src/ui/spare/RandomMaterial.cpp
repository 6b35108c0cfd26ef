#include <vector>

#include "engine/base/Random.h"
#include "engine/draw/Visual.h"

namespace ui {

// Gives something one of several materials, another one each time it is switched on.
class RandomMaterial : public engine::Component {
    REFLECTED(engine::Component)
    bool autoStart = true;
    engine::Ref<engine::Visual> renderer;
    std::vector<engine::Material> objects;

    void SetRandom() { renderer->material = engine::Random::Decoration().Pick(objects); }

    void WhenEnabled() override {
        if (autoStart) {
            SetRandom();
        }
    }
};

FIELDS(RandomMaterial, autoStart, renderer, objects)
METHODS(RandomMaterial, SetRandom)

}  // namespace ui
