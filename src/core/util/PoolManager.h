/*
 * Makes scene pools whose parents hang below the manager's own scene object, which is created on
 * first use and isn't kept across scenes.
 */
#pragma once

#include <memory>

#include "core/util/MonoSingleton.h"
#include "core/util/ScenePool.h"

namespace core {

// Below its object hang the pools of the scene.
class PoolManager : public MonoSingleton<PoolManager> {
    REFLECTED(MonoSingleton<PoolManager>)

    static PoolManager& GetInstance() { return CreateInstance(false); }

    // The caller owns the pool, but its parent object belongs to the scene. Two calls with the
    // same name make two separate pools.
    template <class T>
    std::unique_ptr<ScenePool<T>> InitPool(const std::string& name,
                                           typename ScenePool<T>::Generator generator,
                                           PoolShows shows) {
        engine::SceneObject& parent = engine::World::Current().Create(name, &Object());
        return std::make_unique<ScenePool<T>>(std::move(generator), parent, shows);
    }
};

}  // namespace core
