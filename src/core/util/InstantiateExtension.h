#pragma once

#include "engine/scene/SceneObject.h"

namespace core {

enum class Sibling { SetAsFirstSibling, SetAsLastSibling };
enum class CopyIs { Off, On };

// Copies of a template that lies ready in its window, most often switched off. All return the
// copy's component.
struct InstantiateExtension {
    // Beside the template, at the same place, before all others.
    template <class T>
    static T& InstantiateClone(T& item) {
        return Clone(item, item.Object().Parent(), Sibling::SetAsFirstSibling);
    }

    // Beside the template, at the same place, and switched on.
    template <class T>
    static T& InstantiateClone(T& item, Sibling sibling) {
        T& copy = Clone(item, item.Object().Parent(), sibling);
        copy.Object().SetActive(true);
        return copy;
    }

    // Below another parent, but where the template is in the world.
    template <class T>
    static T& InstantiateClone(T& item, engine::SceneObject& parent, Sibling sibling) {
        T& copy = Clone(item, &parent, sibling);
        copy.Object().SetWorldPosition(item.Object().WorldPosition());
        copy.Object().SetWorldAngles(item.Object().WorldAngles());
        return copy;
    }

    // Below another parent, anchored there as the template is in its own. Keep::WorldPlace only
    // keeps how it is turned in the world.
    template <class T>
    static T& InstantiateClone(T& item, engine::SceneObject& parent, Sibling sibling, CopyIs copyIs,
                               engine::Keep keep = engine::Keep::LocalPlace) {
        T& copy = Clone(item, &parent, sibling);
        if (keep == engine::Keep::WorldPlace) {
            copy.Object().SetWorldAngles(item.Object().WorldAngles());
        }
        copy.Object().SetActive(copyIs == CopyIs::On);
        return copy;
    }

private:
    template <class T>
    static T& Clone(T& item, engine::SceneObject* parent, Sibling sibling) {
        return Clone(item.Object(), parent, sibling).template Need<T>();
    }
    static engine::SceneObject& Clone(engine::SceneObject& item, engine::SceneObject* parent,
                                      Sibling sibling);
};

}  // namespace core
