#include "ui/highlight/UIImageMaskController.h"

namespace ui {

using engine::Vec2;

FIELDS(UIImageMaskController, mask, isOn, texture, position, size, pivot, scale, slice, opacity,
       additive, flipXY, mirrorX, mirrorY, ApplyOnAwake)
METHODS(UIImageMaskController, ApplyParams)

void UIImageMaskController::ApplyParams() {
    if (!isOn) {
        return;
    }
    mask->picture = texture;
    engine::Material& material = mask->material;
    material.effect = "mask";
    auto set = [&material](const std::string& name, Vec2 value) {
        material.SetNumber(name + "X", value.x);
        material.SetNumber(name + "Y", value.y);
    };
    set("_MaskCenter", position);
    set("_MaskSize", size);
    set("_MaskPivot", pivot);
    set("_MaskScale", {mirrorX ? -scale.x : scale.x, mirrorY ? -scale.y : scale.y});
    set("_MaskSlice", slice);
    material.SetNumber("_MaskOpacity", opacity);
    material.SetNumber("_MaskAdditive", additive);
    material.SetNumber("_FlipXY", flipXY ? 1 : 0);
}

}  // namespace ui
