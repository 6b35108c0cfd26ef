#include "engine/canvas/Image.h"
#include "engine/motion/Sequence.h"

namespace ui {

using engine::Tween;

// A ring that empties in one direction and fills in the other, for as long as it is there:
//
//     wait: Image wheel, size 120, fillMethod Radial360
//       + UIWaitIcon duratation 0.8
class UIWaitIcon : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::Image> image;  // unless told, that on its object
    float duratation = 1;              // seconds in each direction

    void WhenCreated() override;
    void WhenEnabled() override { sequence.Play(); }
    void WhenDisabled() override { sequence.Pause(); }

private:
    void Turn() { image->clockwise = !image->clockwise; }

    engine::Sequence sequence;
};

FIELDS(UIWaitIcon, image, duratation)

void UIWaitIcon::WhenCreated() {
    if (!image) {
        image = Object().Get<engine::Image>();
    }
    sequence.Append(Tween::Fill(image, 0, duratation).OnComplete(this, &UIWaitIcon::Turn));
    sequence.Append(Tween::Fill(image, 1, duratation).OnComplete(this, &UIWaitIcon::Turn));
    sequence.SetEndless();
}

}  // namespace ui
