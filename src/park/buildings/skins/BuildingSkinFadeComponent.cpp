#include "engine/draw/SpriteRenderer.h"
#include "engine/motion/Tween.h"
#include "park/buildings/skins/BuildingSkinComponent.h"

namespace park {

using engine::Colour;
using engine::Tween;

// A look that fades away.
class BuildingSkinFadeComponent : public BuildingSkinComponent {
    REFLECTED(BuildingSkinComponent)

    engine::Refs<engine::SceneObject> renderers;  // with the pictures that fade
    float duration = 0.5f;
    engine::Ease ease = engine::Ease::Linear;

    void ForceSetSkin(bool value) override {
        _value = value;
        Appear();
        BuildingSkinComponent::ForceSetSkin(value);
    }

    void SetSkin(bool value, BuildingTransitionType) override {
        _value = value;
        Appear();
        if (value) {
            OnComplete();
            return;
        }
        for (engine::SceneObject* object : renderers) {
            auto& picture = object->Need<engine::SpriteRenderer>();
            Tween& fade = fades.emplace_back(Tween::Tint(picture, Colour().WithAlpha(0), duration));
            fade.SetEase(ease);
            if (fades.size() == 1) {
                fade.OnComplete(this, &BuildingSkinFadeComponent::OnComplete);
            }
        }
    }

    void OnComplete() override { Object().SetActive(_value); }

private:
    // One that has faded, or is about to, is as strong as ever when it is shown again.
    void Appear() {
        for (Tween& fade : fades) {
            fade.Kill();
        }
        fades.clear();
        for (engine::SceneObject* object : renderers) {
            object->Need<engine::SpriteRenderer>().colour = Colour();
        }
    }

    bool _value = false;
    std::vector<Tween> fades;
};

FIELDS(BuildingSkinFadeComponent, renderers, duration, ease)

}  // namespace park
