/*
 * Drives the sepia numbers in the materials of a list of images. Enabling with _autoApply collects
 * the images, gives them the material and applies the values; otherwise the list stays as set and
 * SetApplied works on that.
 */
#include "ui/spare/SepiaEffectController.h"

#include "engine/base/Log.h"
#include "engine/scene/SceneObject.h"

namespace ui {

using engine::Image;
using engine::Material;
using engine::Ref;

FIELDS(SepiaEffectController, _autoApply, _material, _intensity, _rgb, _targetImages)
METHODS(SepiaEffectController, SetApplied)

void SepiaEffectController::WhenEnabled() {
    if (!_autoApply) {
        return;
    }
    std::vector<Image*> images = Object().FindAll<Image>();
    // Replaces whatever was listed before, so SetApplied reaches exactly the images found now.
    _targetImages.assign(images.begin(), images.end());
    if (!_material.effect.empty()) {
        for (Image* image : images) {
            image->material = _material;
        }
    }
    SetApplied(true);
}

void SepiaEffectController::SetApplied(bool isEnabled) {
    for (Ref<Image>& image : _targetImages) {
        // Off means intensity 0; the material stays on the image and the tint is still written.
        image->material.SetNumber("_SepiaIntensity", isEnabled ? _intensity : 0);
        image->material.SetNumber("_SepiaR", _rgb.x);
        image->material.SetNumber("_SepiaG", _rgb.y);
        image->material.SetNumber("_SepiaB", _rgb.z);
    }
}

void SepiaEffectController::CopyValuesFromMaterial() {
    Image* first = _targetImages.empty() ? nullptr : _targetImages.front().Get();
    if (!first || first->material.effect.empty()) {
        engine::Log::Error("Material is null");
        return;
    }
    const Material& material = first->material;
    // Reads the same names that SetApplied writes, so after SetApplied(false) the intensity comes
    // back as 0.
    _intensity = material.Number("_SepiaIntensity");
    _rgb = {material.Number("_SepiaR"), material.Number("_SepiaG"), material.Number("_SepiaB")};
}

}  // namespace ui
