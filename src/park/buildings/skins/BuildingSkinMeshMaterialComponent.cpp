#include "engine/draw/Visual.h"
#include "park/buildings/skins/BuildingSkinComponent.h"

namespace park {

// A look that is only another material of the same thing.
class BuildingSkinMeshMaterialComponent : public BuildingSkinComponent {
    REFLECTED(BuildingSkinComponent)

    engine::Material material;
    engine::Ref<engine::Visual> targetSkinnedMeshRenderer;

    void ForceSetSkin(bool value) override {
        Paint(value);
        OnComplete();
    }

    void SetSkin(bool value, BuildingTransitionType transition) override {
        Paint(value);
        BuildingSkinComponent::SetSkin(value, transition);
    }

private:
    void Paint(bool value) {
        if (value && targetSkinnedMeshRenderer) {
            targetSkinnedMeshRenderer->material = material;
        }
    }
};

FIELDS(BuildingSkinMeshMaterialComponent, material, targetSkinnedMeshRenderer)

}  // namespace park
