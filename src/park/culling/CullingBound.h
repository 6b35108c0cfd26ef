#pragma once

#include "engine/scene/Component.h"
#include "park/culling/SightOfCircles.h"

namespace park {

// A place by which a group of things is seen or not.
class CullingBound : public engine::Component {
    REFLECTED(engine::Component)
    float radius = 0;
    engine::Vec2 position;  // in points; unless told, where its object stands

    bool visible = true;

    virtual void SetActive(bool value) { visible = value; }
    virtual Circle GetCircle() const;
};

// Around all pictures below it, as they stand when the park is entered.
class CullingBoundSpriteGroup : public CullingBound {
    REFLECTED(CullingBound)
    bool setActive = false;  // its object is switched on and off, too

    void SetActive(bool value) override;
    Circle GetCircle() const override;
};

}  // namespace park
