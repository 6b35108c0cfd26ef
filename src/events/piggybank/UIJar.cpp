#include "events/piggybank/UIJar.h"

namespace events {

FIELDS(UIJar, coins, sum, lid, seconds)

void UIJar::SetData(int maxValue, int needValue, int oldValue, bool needAnimation, bool) {
    counting.Kill();
    Show(maxValue, needAnimation ? oldValue : needValue);
    if (needAnimation) {
        counting = engine::Tween::Value(this, oldValue, needValue, seconds,
                                        [this, maxValue](int value) { Show(maxValue, value); });
        counting.SetEase(engine::Ease::OutQuad).OnComplete(this, [this] {
            engine::Tween::RestartAll(lid, "jump");
        });
    }
}

// A few are seen as soon as there is one.
void UIJar::Show(int maxValue, int value) const {
    constexpr float Few = 0.2f;
    coins->filled = value > 0 ? engine::Mix(Few, 1.f, PartOf(maxValue, value)) : 0;
    sum->SetText(std::to_string(value));
}

}  // namespace events
