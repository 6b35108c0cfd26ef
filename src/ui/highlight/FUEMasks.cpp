#include "ui/highlight/UIFUEMaskController.h"

// Make a window dark but for one thing in it, as long as they are switched on:
//
//     dark: CutOutImage picture shared:ui/light, colour #2b183890, fill
//       + UIImageMaskController mask dark
//       + FUECircleMask outImage dark, circleRect gift

namespace ui {

class FUERectangleMask : public UIFUEMaskController {
    REFLECTED(UIFUEMaskController)

    engine::Ref<engine::SceneObject> rectangleRect;

    void WhenEnabled() override {
        FUEMaskProperties light;
        light.isOn = true;
        Show(light, PlaceOf(rectangleRect));
    }
};

class FUECircleMask : public UIFUEMaskController {
    REFLECTED(UIFUEMaskController)

    engine::Ref<engine::SceneObject> circleRect;

    void WhenEnabled() override {
        FUEMaskProperties light;
        light.isOn = true;
        light.sprite = "shared:ui/light-round";
        light.slice = {};
        Show(light, PlaceOf(circleRect));
    }
};

FIELDS(FUERectangleMask, rectangleRect)
FIELDS(FUECircleMask, circleRect)

}  // namespace ui
