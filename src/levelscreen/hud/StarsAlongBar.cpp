/*
 * Compares the bar's fill with the last one seen on each step and changes the stars' pictures only
 * when it differs.
 */
#include "engine/canvas/Image.h"
#include "engine/scene/SceneObject.h"

namespace levelscreen {

// Lights its children one after the other while a bar fills.
class StarsAlongBar : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::Image> bar;

    void EachStep() override {
        if (bar && bar->filled != shown) {
            shown = bar->filled;
            Light();
        }
    }

private:
    void Light() {
        auto& stars = Object().Children();
        for (std::size_t i = 0; i < stars.size(); ++i) {
            // The last star needs a full bar: four stars light at 0.25, 0.5, 0.75 and 1.
            float needed = static_cast<float>(i + 1) / static_cast<float>(stars.size());
            stars[i]->Need<engine::Image>().picture =
                shown >= needed ? "shared:ui/star" : "shared:ui/star-empty";
        }
    }

    // A bar that begins at 0 counts as seen, so the stars keep their own pictures until it moves.
    float shown = 0;
};

FIELDS(StarsAlongBar, bar)

}  // namespace levelscreen
