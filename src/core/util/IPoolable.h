#pragma once

#include <functional>

#include "engine/scene/SceneObject.h"

namespace core {

// Something that is told when a pool takes it back and hands it out.
class IPoolable {
public:
    virtual ~IPoolable() = default;
    virtual void OnPoolEnter() = 0;
    virtual void OnPoolExit() = 0;
};

// A component whose whole object is pooled.
class IScenePoolable : public IPoolable {
public:
    virtual engine::SceneObject& gameObject() = 0;

    // Gives it back to the pool that it came from.
    std::function<void()> DespawnAction;
};

}  // namespace core
