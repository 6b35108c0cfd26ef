#pragma once

#include "engine/motion/Tween.h"
#include "park/buildings/skins/BuildingSkinComponent.h"

namespace park {

// A look of many small things that lie below its object: flowers, lamps, a fence. This kind shows
// all of them at once.
class BuildingSkinChildItem : public BuildingSkinComponent {
    REFLECTED(BuildingSkinComponent)

    using BuildingSkinComponent::SetSkin;
    void SetSkin(bool value, BuildingTransitionType transition) override;

    void CompleteTween();  // to its end, when it runs
    void WhenStarted() override { CollectChilds(); }

protected:
    virtual void CollectChilds();

    int childCount = 0;
    bool _value = false;
    engine::Refs<engine::SceneObject> childs;
    engine::Tween tween;
};

}  // namespace park
