#pragma once

#include "engine/scene/RectTransform.h"
#include "engine/scene/SceneObject.h"

namespace ui {

// An element of the screen that stays over a place in the world while the camera moves. Its anchor
// is the lower left corner of what it lies in, which covers the screen.
class UIMapAttachedElement : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<engine::RectTransform> parentRectTransform;   // its parent's, unless told
    engine::Ref<engine::RectTransform> elementRectTransform;  // its own, unless told
    engine::Ref<engine::RectTransform> bordersRectTransform;
    bool useBordersRect = false;  // it stays inside of them

    // Without a target, `offset` is the place itself.
    void SetTarget(engine::SceneObject* target, engine::Vec3 offset);
    engine::Vec3 GetMapPosition() const;

    virtual void UpdateState() { UpdatePosition(); }

    void WhenCreated() override;
    void EachLateStep() override { UpdateState(); }

protected:
    void UpdatePosition();

private:
    engine::Vec2 KeepInside(engine::Vec2 place) const;

    engine::Ref<engine::SceneObject> _targetTransform;
    engine::Vec3 _offset;
};

}  // namespace ui
