#pragma once

#include "engine/draw/Camera.h"
#include "engine/scene/RectTransform.h"
#include "engine/scene/SceneObject.h"

namespace mainscreen {

// An element of the interface that stays with something in the park: a bubble over a building, the
// name of a character.
class UIMapAttachedElement : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::RectTransform> parentRectTransform;  // as large as the screen
    engine::Ref<engine::RectTransform> bordersRectTransform;
    engine::Ref<engine::RectTransform> elementRectTransform;
    bool useBordersRect = false;  // it never leaves them

    // Without a target the offset is the place itself.
    void SetTarget(engine::SceneObject* target, engine::Vec3 offset);
    engine::Vec3 GetMapPosition() const;

    virtual void UpdateState() { UpdatePosition(); }

    void EachLateStep() override { UpdateState(); }

protected:
    void UpdatePosition();

private:
    engine::Vec2 InsideBorders(engine::Vec2 place) const;

    engine::Ref<engine::SceneObject> _targetTransform;
    engine::Vec3 _offset;
};

}  // namespace mainscreen
