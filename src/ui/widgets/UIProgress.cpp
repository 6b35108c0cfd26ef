#include "ui/widgets/UIProgress.h"

#include "engine/base/Maths.h"

namespace ui {

FIELDS(UIProgress)

float UIProgress::PartOf(int maxValue, int value) {
    return maxValue > 0 ? engine::Clamp01(static_cast<float>(value) / maxValue) : 1;
}

}  // namespace ui
