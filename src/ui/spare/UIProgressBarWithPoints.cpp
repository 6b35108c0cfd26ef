/*
 * The value is taken as an index into points, and the target is put there at once, without
 * animation.
 */
#include <algorithm>

#include "ui/widgets/UIProgress.h"

namespace ui {

// Something that stands at one of several places.
class UIProgressBarWithPoints : public UIProgress {
    REFLECTED(UIProgress)
    engine::Ref<engine::SceneObject> target;
    engine::Refs<engine::SceneObject> points;

    void SetData(int, int needValue, int, bool, bool) override {
        int last = static_cast<int>(points.size()) - 1;
        // Without points last is -1, which clamp must not get as its upper bound; the target stays
        // where it is.
        if (last >= 0) {
            target->SetWorldPosition(points[std::clamp(needValue, 0, last)]->WorldPosition());
        }
    }
};

FIELDS(UIProgressBarWithPoints, target, points)

}  // namespace ui
