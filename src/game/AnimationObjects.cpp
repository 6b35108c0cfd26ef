/*
 * Keeps the list of animation objects that can be found by name. Entries are told apart by
 * address, so several objects may share a name, and the order in which they were added decides
 * which is first.
 */
#include <algorithm>

#include "engine/base/Log.h"
#include "game/GameController.h"
#include "ui/anim/AnimationObject.h"

namespace game {

using ui::AnimationObject;

void GameController::AddAnimationObject(AnimationObject& object) {
    std::size_t before = _animationObjects.size();
    RemoveAnimationObject(object);
    // A shorter list shows that the object was already in it. It is then added again at the end,
    // so it still stands there once.
    if (_animationObjects.size() < before) {
        engine::Log::Error(
            "This object already present in dictionary _animationObjects. ObjectName: {0}",
            object.ObjectName);
    }
    _animationObjects.emplace_back(&object);
}

void GameController::RemoveAnimationObject(AnimationObject& object) {
    std::erase_if(_animationObjects, [&object](AnimationObject* each) { return each == &object; });
}

std::vector<AnimationObject*> GameController::GetAnimationObjectByName(
    const std::string& name) const {
    std::vector<AnimationObject*> found;
    for (AnimationObject* object : _animationObjects) {
        // An empty name finds nothing, even if objects without a name are listed.
        if (object && !name.empty() && object->ObjectName == name) {
            found.push_back(object);
        }
    }
    return found;
}

AnimationObject* GameController::GetFirstAnimationObjectByName(const std::string& name) const {
    std::vector<AnimationObject*> found = GetAnimationObjectByName(name);
    return found.empty() ? nullptr : found.front();
}

}  // namespace game
