/*
 * Gives the circle by which a place counts as seen, either from set values or from the pictures
 * below an object, and notes whether it is seen.
 */
#include "park/culling/CullingBound.h"

#include "engine/draw/SpriteRenderer.h"
#include "engine/scene/SceneObject.h"

namespace park {

using engine::Vec2;

FIELDS(CullingBound, radius, position)
FIELDS(CullingBoundSpriteGroup, setActive)

Circle CullingBound::GetCircle() const {
    // A position of exactly (0, 0) counts as not told.
    return {position == Vec2() ? Object().WorldPosition().Flat() : position, radius};
}

void CullingBoundSpriteGroup::SetActive(bool value) {
    CullingBound::SetActive(value);
    if (setActive) {
        Object().SetActive(value);
    }
}

Circle CullingBoundSpriteGroup::GetCircle() const {
    // Pictures that are switched off count too, or the circle would depend on what is shown just
    // then.
    auto pictures = Object().FindAll<engine::SpriteRenderer>(engine::Inactive::Include);
    return pictures.empty() ? CullingBound::GetCircle() : Circle::Around(pictures);
}

}  // namespace park
