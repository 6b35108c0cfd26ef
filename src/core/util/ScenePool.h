/*
 * Hands out scene objects by template name and takes them back, with one Pool and one storage
 * object for each name, both made when the name is first used. New objects pass through Make,
 * which names them, stores them and gives them their DespawnAction; that action leads back to
 * PutObject. PutObject finds the pool by the scene object's name, so an object must not be renamed
 * while it is out.
 */
#pragma once

#include <map>
#include <string>

#include "core/util/IPoolable.h"
#include "core/util/Pool.h"
#include "engine/scene/World.h"

namespace core {

enum class PoolShows { Nothing, WhatIsOut };

// A pool for each template, by the template's name. What is in store hangs below "[Pool]" and that
// name.
template <std::derived_from<IScenePoolable> T>
class ScenePool : public engine::Referable {
public:
    using Generator = std::function<T&(const std::string& name)>;

    // With PoolShows::WhatIsOut objects are switched off in store and on when they are handed out.
    ScenePool(Generator generator, engine::SceneObject& parent, PoolShows shows)
        : _objectGenerator(std::move(generator)),
          _poolParent(&parent),
          _active(shows == PoolShows::WhatIsOut) {
        if (!_objectGenerator) {
            throw std::invalid_argument("a pool needs a generator");
        }
        // With PoolShows::Nothing the shared parent is switched off here, once, and the objects
        // themselves are never switched.
        parent.SetActive(_active);
    }

    void Precache(const std::string& name, int count) { PoolOf(name).Precache(count); }

    T& GetObject(const std::string& name) {
        T& object = PoolOf(name).GetObject();
        if (_active) {
            object.gameObject().SetActive(true);
        }
        // Comes after switching on, so the object is already active when it is told. A new object
        // gets this call too, though it had no OnPoolEnter before. It still hangs below its
        // storage object; whoever takes it has to move it.
        object.OnPoolExit();
        return object;
    }

    void PutObject(T& object) {
        const std::string& name = object.gameObject().Name();
        // Fetched before Store, because PoolOf also makes the storage object below which Store
        // hangs the object.
        Pool<T>& pool = PoolOf(name);
        Store(object, name);
        pool.PutObject(object);
        object.OnPoolEnter();
    }

    // Destroys all that is in store.
    void Clear() {
        for (auto& [name, pool] : _objectPools) {
            for (const engine::Ref<T>& object : pool.GetObjectReferences()) {
                if (object) {
                    object->gameObject().Destroy();
                }
            }
        }
        // Objects that are out aren't touched. When one of them comes back later, PoolOf makes its
        // pool and storage object anew.
        _objectPools.clear();
        for (auto& [name, group] : _objParents) {
            if (group) {
                group->Destroy();
            }
        }
        _objParents.clear();
    }

private:
    Pool<T>& PoolOf(const std::string& name) {
        auto found = _objectPools.find(name);
        if (found == _objectPools.end()) {
            _objParents[name] = &engine::World::Current().Create("[Pool]" + name, _poolParent);
            // The generator keeps its own copy of the name, since the caller's string may be gone
            // when it runs. It also holds this, so the ScenePool must stay at its address.
            Pool<T> pool([this, name]() -> T& { return Make(name); });
            found = _objectPools.emplace(name, std::move(pool)).first;
        }
        return found->second;
    }

    T& Make(const std::string& name) {
        T& object = _objectGenerator(name);
        // PutObject looks the pool up by this name, whatever name the generator gave the object.
        object.gameObject().SetName(name);
        // Switches a new object off and hangs it below its storage object, so that GetObject finds
        // new and reused ones in the same state.
        Store(object, name);
        object.DespawnAction = [pool = engine::Ref<ScenePool>(this),
                                object = engine::Ref<T>(&object)] { pool->PutObject(*object); };
        return object;
    }

    void Store(T& object, const std::string& name) {
        if (_active) {
            object.gameObject().SetActive(false);
        }
        object.gameObject().SetParent(_objParents[name]);
    }

    std::map<std::string, Pool<T>> _objectPools;
    Generator _objectGenerator;
    std::map<std::string, engine::Ref<engine::SceneObject>> _objParents;
    engine::Ref<engine::SceneObject> _poolParent;
    bool _active;
};

}  // namespace core
