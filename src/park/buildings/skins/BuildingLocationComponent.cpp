#include "engine/draw/SpriteRenderer.h"
#include "engine/motion/Tween.h"
#include "park/buildings/skins/BuildingSkinComponent.h"
#include "ui/effects/GeneratedMesh.h"

namespace park {

using engine::Colour;
using engine::Tween;

// A whole piece of the park that lies in the dark until it is opened.
class BuildingLocationComponent : public BuildingSkinComponent {
    REFLECTED(BuildingSkinComponent)

    engine::Refs<engine::SpriteRenderer> renderers;
    Colour fromColor{0.4f, 0.4f, 0.4f, 1};
    Colour toColor;
    engine::Refs<ui::GeneratedMesh> meshes;  // that lie over it
    Colour fromMeshColor{0, 0, 0, 0.667f};
    Colour toMeshColor{0, 0, 0, 0};
    float duration = 1;
    float delayDuration = 1;
    engine::Ease ease = engine::Ease::Linear;

    void SetCurrentColor(Colour colour) {
        _currentColor = colour;
        for (engine::SpriteRenderer* picture : renderers) {
            picture->colour = colour;
        }
    }

    void SetCurrentMeshColor(Colour colour) {
        _currentMeshColor = colour;
        for (ui::GeneratedMesh* mesh : meshes) {
            mesh->colour = colour;
            mesh->Object().SetActive(colour.a != 0);
        }
    }

    void ForceSetSkin(bool value) override {
        BuildingSkinComponent::ForceSetSkin(value);
        SetCurrentColor(value ? fromColor : toColor);
        SetCurrentMeshColor(value ? fromMeshColor : toMeshColor);
        Object().SetActive(value);
    }

    void SetSkin(bool value, BuildingTransitionType transition) override {
        BuildingSkinComponent::SetSkin(value, transition);
        SetCurrentColor(value ? toColor : fromColor);
        SetCurrentMeshColor(value ? toMeshColor : fromMeshColor);
        auto clear = [this](auto read, auto write, Colour to) {
            Tween::Change(this, read, write, to, duration).SetEase(ease).SetDelay(delayDuration);
        };
        clear([this] { return _currentColor; }, [this](Colour c) { SetCurrentColor(c); }, toColor);
        clear([this] { return _currentMeshColor; }, [this](Colour c) { SetCurrentMeshColor(c); },
              toMeshColor);
        Object().SetActive(value);
    }

private:
    Colour _currentColor;
    Colour _currentMeshColor;
};

FIELDS(BuildingLocationComponent, renderers, fromColor, toColor, meshes, fromMeshColor, toMeshColor,
       duration, delayDuration, ease)

}  // namespace park
