/*
 * Lets animated component fields reach a material. Each reference component holds one value and
 * knows the name it has in the effect; the controller gathers the references once at the start and
 * has them all write into one visual's material in every step. A further value needs just another
 * subclass with its own FIELDS entry.
 */
#include "engine/draw/Visual.h"
#include "engine/scene/SceneObject.h"

namespace ui {

// One value of a picture's effect. Clips and tweens move it.
class BaseShaderReference : public engine::Component {
    REFLECTED(engine::Component)
    virtual void ApplyShaderReference(engine::Material& material) const = 0;
};

class ColorLavaShaderReference : public BaseShaderReference {
    REFLECTED(BaseShaderReference)
    engine::Colour color;

    void ApplyShaderReference(engine::Material& material) const override {
        material.SetColour("_ColorLava", color);
    }
};

class DissolveLavaShaderReference : public BaseShaderReference {
    REFLECTED(BaseShaderReference)
    float value = 0;

    void ApplyShaderReference(engine::Material& material) const override {
        material.SetNumber("_DissolveLava", value);
    }
};

class TintColorShaderReference : public BaseShaderReference {
    REFLECTED(BaseShaderReference)
    engine::Colour color;

    void ApplyShaderReference(engine::Material& material) const override {
        material.SetColour("_TintColor", color);
    }
};

// Hands such values to a picture in each step.
class ShaderController : public engine::Component {
    REFLECTED(engine::Component)
    // Those on its object, unless told.
    engine::Refs<BaseShaderReference> _references;
    engine::Ref<engine::Visual> _renderer;

    void WhenStarted() override {
        // An assigned visual wins; otherwise the object's own is taken, and EachStep relies on
        // there being one.
        if (!_renderer) {
            _renderer = Object().Get<engine::Visual>();
        }
        // Looked up only here: references added to the object later are not picked up.
        if (_references.empty()) {
            std::vector<BaseShaderReference*> own = Object().GetAll<BaseShaderReference>();
            _references.assign(own.begin(), own.end());
        }
    }
    void EachStep() override {
        // Written anew in each step, since nothing reports a changed value. If two references set
        // the same name, the later one in the list wins.
        for (auto& reference : _references) {
            reference->ApplyShaderReference(_renderer->material);
        }
    }
};

FIELDS(BaseShaderReference)
FIELDS(ColorLavaShaderReference, color)
FIELDS(DissolveLavaShaderReference, value)
FIELDS(TintColorShaderReference, color)
FIELDS(ShaderController, _references, _renderer)

}  // namespace ui
