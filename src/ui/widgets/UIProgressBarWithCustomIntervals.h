#pragma once

#include <vector>

#include "engine/scene/RectTransform.h"
#include "ui/widgets/UIProgress.h"

namespace ui {

// Something that moves from one checkpoint to the next. Each stands for a value, however far apart
// they lie.
class UIProgressBarWithCustomIntervals : public UIProgress {
    REFLECTED(UIProgress)

    engine::Ref<engine::RectTransform> target;
    engine::Refs<engine::RectTransform> checkPoints;
    std::vector<int> values;  // of the checkpoints, from the least on
    engine::Axis axis = engine::Axis::Vertical;

    // Where the target stands now is its place for 0.
    void Init(std::vector<int> newValues);
    void SetData(int value);
    void SetData(int, int, int, bool, bool) override {}

    engine::Vec3 TargetPosition() const { return target->Object().WorldPosition(); }
    virtual void DisableCheckPoints(int) {}  // the target has passed that one

private:
    void Place(engine::Vec3 from, engine::Vec3 to, float part);

    engine::Vec3 startTargetPosition;
};

}  // namespace ui
