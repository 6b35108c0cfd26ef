/*
 * The width lies between two bounds, by the value's part of the maximum. Each call ends the last
 * tween and sets a width at once; if the value has changed and animation is wanted, a new tween
 * leads from there to the final width.
 */
#include "engine/motion/Tween.h"
#include "engine/scene/RectTransform.h"
#include "ui/widgets/UIProgress.h"

namespace ui {

using engine::Tween;

// Something that grows wider.
class UIStretchProgressBar : public UIProgress {
    REFLECTED(UIProgress)

    engine::Ref<engine::RectTransform> _target;
    float _minWidth = 0;
    float _maxWidth = 100;
    float _animationDuration = 0.6f;  // seconds
    float _animationDelay = 0;
    engine::Ease _animationEase = engine::Ease::Linear;

    void SetData(int maxValue, int needValue, int oldValue, bool needAnimation, bool) override {
        tween.Kill();
        bool moves = needAnimation && needValue != oldValue;
        // A move begins at the width of oldValue, not where the stopped tween had got to.
        _target->SetSize(engine::Axis::Horizontal,
                         WidthFor(maxValue, moves ? oldValue : needValue));
        if (moves) {
            tween = Tween::Widen(_target, WidthFor(maxValue, needValue), _animationDuration);
            tween.SetDelay(_animationDelay).SetEase(_animationEase);
        }
    }

private:
    float WidthFor(int maxValue, int value) const {
        // Bounds of 0 and 100 with a part of 0.25 give 25.
        return engine::Mix(_minWidth, _maxWidth, PartOf(maxValue, value));
    }

    Tween tween;
};

FIELDS(UIStretchProgressBar, _target, _minWidth, _maxWidth, _animationDuration, _animationDelay,
       _animationEase)

}  // namespace ui
