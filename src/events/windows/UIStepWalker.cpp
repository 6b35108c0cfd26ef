#include <algorithm>

#include "engine/motion/Sequence.h"
#include "ui/widgets/UIProgress.h"
#include "ui/widgets/UIStateElement.h"

namespace events {

using engine::Ease;
using engine::Tween;
using engine::Vec3;

// Somebody goes on by a place for each step that was reached. With a height he hops.
class UIStepWalker : public ui::UIProgress {
    REFLECTED(ui::UIProgress)

    engine::Ref<ui::UIStateElement> walker;  // 0: he stands, 1: he strides
    engine::Vec2 start;                      // where he is before the first step
    engine::Vec2 first;
    engine::Vec2 stride;  // from each step to the next
    float height = 0;
    engine::Refs<ui::UIStateElement> steps;  // what stands there: 0 ahead of him, 1 once he came by
    float delay = 0.7f;
    float duration = 0.45f;  // of a step

    void SetData(int, int needValue, int oldValue, bool needAnimation, bool) override {
        const int from = needAnimation ? std::min(oldValue, needValue) : needValue;
        Arrive(from);
        walk.Kill();
        walk = engine::Sequence();
        walk.Wait(delay);
        for (int step = from + 1; step <= needValue; ++step) {
            GoTo(step);
        }
    }

private:
    void GoTo(int step) {
        const Vec3 middle = (PlaceOf(step - 1) + PlaceOf(step)) / 2 + Vec3{0, height};
        walk.Call(this, [this] { walker->SetState(1); });
        walk.Append(Tween::Move(walker, middle, duration / 2)
                        .SetEase(height > 0 ? Ease::OutSine : Ease::Linear));
        walk.Call(this, [this] { walker->SetState(0); });
        walk.Append(Tween::Move(walker, PlaceOf(step), duration / 2)
                        .SetEase(height > 0 ? Ease::InSine : Ease::Linear));
        walk.Call(this, [this, step] { Arrive(step); });
    }
    void Arrive(int step) {
        walker->Object().SetPosition(PlaceOf(step));
        for (int i = 0; i < std::ssize(steps); ++i) {
            steps[i]->SetState(i < step ? 1 : 0);
        }
    }
    Vec3 PlaceOf(int step) const {
        return step < 1 ? start : first + stride * static_cast<float>(step - 1);
    }

    engine::Sequence walk;
};

FIELDS(UIStepWalker, walker, start, first, stride, height, steps, delay, duration)

}  // namespace events
