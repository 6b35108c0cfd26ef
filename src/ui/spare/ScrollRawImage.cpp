#include <cmath>

#include "engine/canvas/RawImage.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Time.h"

namespace ui {

// Lets the picture on its object run by, so many of its widths a second: clouds, water, stripes.
class ScrollRawImage : public engine::Component {
    REFLECTED(engine::Component)
    float speed = 0;

    void EachStep() override {
        if (auto* image = Object().Get<engine::RawImage>()) {
            // Whole widths make no difference, and would wear out the number in a long game.
            double passed = engine::Time::Now() * speed;
            image->part.x = static_cast<float>(passed - std::floor(passed));
        }
    }
};

FIELDS(ScrollRawImage, speed)

}  // namespace ui
