#include "park/buildings/skins/BuildingSkinComponent.h"

namespace park {

// A look that is made of others, which know how they come and go.
class BuildingSkinWithChildsComponent : public BuildingSkinComponent {
    REFLECTED(BuildingSkinComponent)

    bool onlyActivate = false;  // it never leaves by itself
    engine::Refs<BuildingSkinComponent> buildingSkinChildItems;

    void ForceSetSkin(bool value) override {
        _value = value;
        BuildingSkinComponent::ForceSetSkin(value);
    }

    void SetSkin(bool value, BuildingTransitionType transition) override {
        if (onlyActivate && !value) {
            return;
        }
        _value = value;
        Object().SetActive(true);
        for (BuildingSkinComponent* child : buildingSkinChildItems) {
            child->SetSkin(value, transition);
        }
    }

    void OnComplete() override { Object().SetActive(_value); }

private:
    bool _value = false;
};

FIELDS(BuildingSkinWithChildsComponent, onlyActivate, buildingSkinChildItems)

}  // namespace park
