#include "ui/widgets/UIProgressBarWithCustomIntervals.h"

namespace ui {

using engine::Vec3;

FIELDS(UIProgressBarWithCustomIntervals, target, checkPoints, values, axis)

void UIProgressBarWithCustomIntervals::Init(std::vector<int> newValues) {
    values = std::move(newValues);
    startTargetPosition = TargetPosition();
}

// Beyond the last checkpoint it stays where it is.
void UIProgressBarWithCustomIntervals::SetData(int value) {
    auto placeOf = [this](std::size_t i) { return checkPoints.at(i)->Object().WorldPosition(); };
    if (!values.empty() && value <= values[0]) {
        float part = values[0] != 0 ? static_cast<float>(value) / values[0] : 0;
        Place(startTargetPosition, placeOf(0), part);
        return;
    }
    for (std::size_t i = 0; i + 1 < values.size(); ++i) {
        if (value <= values[i + 1]) {
            float part = static_cast<float>(value - values[i]) / (values[i + 1] - values[i]);
            Place(placeOf(i), placeOf(i + 1), part);
            DisableCheckPoints(static_cast<int>(i));
            return;
        }
    }
}

void UIProgressBarWithCustomIntervals::Place(Vec3 from, Vec3 to, float part) {
    Vec3 now = TargetPosition();
    Vec3 place = Mix(from, to, part);
    target->Object().SetWorldPosition(axis == engine::Axis::Vertical ? Vec3(now.x, place.y)
                                                                     : Vec3(place.x, now.y));
}

}  // namespace ui
