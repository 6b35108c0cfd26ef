#include <algorithm>

#include "engine/base/Format.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/motion/Tween.h"
#include "ui/toolkit/IfThere.h"
#include "ui/widgets/UIProgress.h"

namespace ui {

using engine::Tween;

// A picture that fills, most often round:
//
//     ring: Image ring, fillMethod Radial360
//       + UIProgressBarCircle infoText count
//       count: Label
class UIProgressBarCircle : public UIProgress {
    REFLECTED(UIProgress)

    engine::Ref<engine::Image> _barImage;  // the one on its object, unless told
    float minBarValue = 0;                 // how full it looks for 0,
    float maxBarValue = 1;                 // and for all
    engine::Ref<engine::Label> infoText;   // may be missing
    std::string infoFormat = "{0}/{1}";
    float animDuration = 0.6f;  // seconds
    float animDelayDuration = 0;
    engine::Ease animEase = engine::Ease::Linear;

    void WhenCreated() override {
        if (!_barImage) {
            _barImage = Object().Get<engine::Image>();
        }
    }

    void SetData(int maxValue, int needValue, int oldValue, bool needAnimation, bool) override {
        if (needAnimation) {
            tweener.Kill();
            _barImage->filled = FillFor(maxValue, oldValue);
            tweener = Tween::Fill(_barImage, FillFor(maxValue, needValue), animDuration)
                          .SetDelay(animDelayDuration)
                          .SetEase(animEase);
        } else {
            tweener.Complete();
            _barImage->filled = FillFor(maxValue, needValue);
        }
        SetTextIfThere(infoText, engine::Format(infoFormat, needValue, maxValue));
    }

private:
    float FillFor(int maxValue, int value) const {
        return engine::Mix(minBarValue, maxBarValue, PartOf(maxValue, value));
    }

    Tween tweener;
};

FIELDS(UIProgressBarCircle, _barImage, minBarValue, maxBarValue, infoText, infoFormat, animDuration,
       animDelayDuration, animEase)

}  // namespace ui
