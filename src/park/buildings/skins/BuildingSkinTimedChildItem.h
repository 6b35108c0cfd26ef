#pragma once

#include "park/buildings/skins/BuildingSkinChildItem.h"

namespace park {

// Its children appear one after another along one line of time. When the look goes they are gone.
class BuildingSkinTimedChildItem : public BuildingSkinChildItem {
    REFLECTED(BuildingSkinChildItem)

    float duration = 1;  // of all of them
    engine::Ease ease = engine::Ease::Linear;
    float time = 0;

    using BuildingSkinComponent::SetSkin;
    void SetSkin(bool value, BuildingTransitionType transition) override;
    void ForceSetSkin(bool value) override;
    void OnComplete() override;

    virtual void SetChildsStart() = 0;
    virtual void SetChildsEnd() = 0;
    virtual void SetChildsActive(bool active) = 0;
    virtual void OnTimeChange(float delta) = 0;

protected:
    virtual bool BeginsAtStart() const { return true; }
    void CollectChilds() override {}
};

}  // namespace park
