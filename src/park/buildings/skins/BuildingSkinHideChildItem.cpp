#include "engine/draw/SpriteRenderer.h"
#include "park/buildings/skins/BuildingSkinChildItem.h"

namespace park {

using engine::Colour;
using engine::SpriteRenderer;
using engine::Tween;

// Its pictures fade together, in or out.
class BuildingSkinHideChildItem : public BuildingSkinChildItem {
    REFLECTED(BuildingSkinChildItem)

    enum class Visible { notVisible, visible };

    bool dependentWithState = false;  // in when it is chosen, else out; no: always to `alpha`
    Visible alpha = Visible::notVisible;
    float duration = 1;
    float delayDuration = 1;
    engine::Ease ease = engine::Ease::Linear;
    Colour color;
    engine::Refs<SpriteRenderer> renderers;  // unless told, all below

    void SetColor(Colour changed) {
        color = changed;
        for (SpriteRenderer* picture : Renderers()) {
            picture->colour = color;
        }
    }

    const engine::Refs<SpriteRenderer>& Renderers() {
        if (renderers.empty()) {
            for (SpriteRenderer* found :
                 Object().FindAll<SpriteRenderer>(engine::Inactive::Include)) {
                renderers.emplace_back(found);
            }
        }
        return renderers;
    }

    using BuildingSkinComponent::SetSkin;
    void SetSkin(bool value, BuildingTransitionType) override {
        _value = value;
        Object().SetActive(true);
        float target = static_cast<float>(alpha);
        if (dependentWithState) {
            color = Colour().WithAlpha(value ? 0.f : 1.f);
            target = value ? 1.f : 0.f;
        }
        SetColor(color);
        tween.Kill();
        tween = Tween::Change(
            this, [this] { return color.a; }, [this](float a) { SetColor(color.WithAlpha(a)); },
            target, duration);
        tween.SetEase(ease)
            .SetDelay(delayDuration)
            .OnComplete(this, &BuildingSkinHideChildItem::OnComplete);
    }

    // What has faded, or is about to, is as strong as ever when it is shown again.
    void ForceSetSkin(bool value) override {
        _value = value;
        tween.Kill();
        if (dependentWithState) {
            SetColor(Colour());
        }
        BuildingSkinComponent::ForceSetSkin(value);
    }

    void OnComplete() override { Object().SetActive(_value); }
};

NAMES(BuildingSkinHideChildItem::Visible, notVisible, visible)
FIELDS(BuildingSkinHideChildItem, dependentWithState, alpha, duration, delayDuration, ease, color,
       renderers)

}  // namespace park
