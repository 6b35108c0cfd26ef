#include <algorithm>

#include "engine/draw/Display.h"
#include "engine/scene/SceneObject.h"

namespace core {

// Scales its object by how much longer the screen is than 16:9. Just beyond that there is hardly
// anything left of it, so none of our windows has one.
class UISkeletonScaler : public engine::Component {
    REFLECTED(engine::Component)
    static constexpr float DEFAULT_SCREEN_RATIO = 16.f / 9;
    static constexpr float FACTOR = 4.f / 3;

    void WhenStarted() override {
        auto [shorter, longer] =
            std::minmax({engine::Display::Size().x, engine::Display::Size().y});
        float beyond = longer / shorter - DEFAULT_SCREEN_RATIO;
        if (beyond > 0) {
            float scale = beyond * FACTOR;
            Object().SetScale({scale, scale, scale});
        }
    }
};

FIELDS(UISkeletonScaler)

}  // namespace core
