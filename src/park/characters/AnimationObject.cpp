/*
 * Ties a named object to the controllers beside it, and finds such objects by name. Each search
 * goes through those of the current world anew and keeps no index, so a changed ObjectName counts
 * from the next call.
 */
#include "park/characters/AnimationObject.h"

#include "engine/scene/World.h"
#include "park/characters/CharacterAnimatorController.h"
#include "park/characters/MovementController.h"

namespace park {

FIELDS(AnimationObject, ObjectName)

void AnimationObject::WhenCreated() {
    AnimController = Object().Get<CharacterAnimatorController>();
    MovementController = Object().Get<park::MovementController>();
}

std::vector<AnimationObject*> AnimationObject::GetAnimationObjectByName(const std::string& name) {
    std::vector<AnimationObject*> found = engine::World::Current().All<AnimationObject>();
    std::erase_if(found, [&name](AnimationObject* object) {
        // An empty name finds nothing, or it would match all objects that were left unnamed.
        return name.empty() || object->ObjectName != name;
    });
    return found;
}

AnimationObject* AnimationObject::GetFirstAnimationObjectByName(const std::string& name) {
    std::vector<AnimationObject*> found = GetAnimationObjectByName(name);
    return found.empty() ? nullptr : found.front();
}

}  // namespace park
