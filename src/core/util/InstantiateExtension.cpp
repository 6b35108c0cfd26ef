/*
 * Clones a scene object below a given parent and moves the copy to the front only when the caller
 * asks for that.
 */
#include "core/util/InstantiateExtension.h"

#include "engine/scene/World.h"

namespace core {

engine::SceneObject& InstantiateExtension::Clone(engine::SceneObject& item,
                                                 engine::SceneObject* parent, Sibling sibling) {
    engine::SceneObject& copy = engine::World::Current().Clone(item, parent);
    if (sibling == Sibling::SetAsFirstSibling) {
        copy.SetSiblingIndex(0);
    }
    return copy;
}

}  // namespace core
