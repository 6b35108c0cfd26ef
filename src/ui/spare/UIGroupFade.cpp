#include <vector>

#include "engine/base/Maths.h"
#include "engine/canvas/CanvasGroup.h"
#include "engine/motion/Curve.h"
#include "engine/scene/Time.h"

namespace ui {

// Lets groups pulse along a curve, each a little later than the last:
//
//     + UIGroupFade
//       fadeGroups
//         - rate 0.5, group left right
//           curve
//             keys
//               - time 0, value 0.3
//               - time 0.5, value 1
//               - time 1, value 0.3
class UIGroupFade : public engine::Component {
    REFLECTED(engine::Component)

    struct FadeGroup {
        REFLECTED()
        engine::Curve curve;  // begins again at its end
        float rate = 1;
        float offset = 0;
        engine::Refs<engine::CanvasGroup> group;
    };
    std::vector<FadeGroup> fadeGroups;

    void EachStep() override {
        for (FadeGroup& fade : fadeGroups) {
            float length = fade.curve.keys.empty() ? 0 : fade.curve.keys.back().time;
            auto time = static_cast<float>(engine::Time::Now() * fade.rate + fade.offset);
            float alpha = fade.curve.At(length > 0 ? engine::Repeat(time, length) : 0);
            for (engine::CanvasGroup* group : fade.group) {
                group->alpha = alpha;
            }
        }
    }
};

FIELDS(UIGroupFade::FadeGroup, curve, rate, offset, group)
FIELDS(UIGroupFade, fadeGroups)

}  // namespace ui
