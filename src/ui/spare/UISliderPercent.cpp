#include "engine/base/Format.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/Slider.h"
#include "engine/scene/SceneObject.h"

namespace ui {

// Writes how far along a slider is: "changed caption.SetValue volume" on the slider named volume.
class UISliderPercent : public engine::Component {
    REFLECTED(engine::Component)
    engine::Ref<engine::Label> textElement;  // unless told, that on its object

    void SetValue(engine::Ref<engine::SceneObject> slider) {
        engine::Label& label = textElement ? *textElement : Object().Need<engine::Label>();
        label.SetText(engine::Format("{0:P0}", slider->Need<engine::Slider>().Part()));
    }
};

FIELDS(UISliderPercent, textElement)
METHODS(UISliderPercent, SetValue)

}  // namespace ui
