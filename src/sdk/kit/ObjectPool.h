#pragma once

#include <algorithm>
#include <functional>
#include <vector>

#include "engine/scene/SceneObject.h"

namespace sdk {

// The rows of a list: those that aren't needed now are switched off, and come back first. T is the
// component on a row.
template <class T>
class ObjectPool {
public:
    using Create = std::function<T&(engine::SceneObject& parent)>;

    explicit ObjectPool(Create create) : _createObjectFunction(std::move(create)) {}

    T& GetFreeOrCreateNew(engine::SceneObject& parent) {
        const auto free = std::ranges::find_if(_pooledObjects, &ObjectPool::IsFree);
        if (free == _pooledObjects.end()) {
            return *_pooledObjects.emplace_back(&_createObjectFunction(parent));
        }
        (*free)->Object().SetParent(&parent);
        (*free)->Object().SetActive(true);
        return **free;
    }

    void FreeObject(T& object) { object.Object().SetActive(false); }
    void FreeAll() {
        for (T* object : _pooledObjects) {
            FreeObject(*object);
        }
    }

    T* FindActiveObject(const std::function<bool(const T&)>& fits) const {
        const auto found = std::ranges::find_if(
            _pooledObjects, [&](const T* object) { return !IsFree(object) && fits(*object); });
        return found == _pooledObjects.end() ? nullptr : found->Get();
    }
    int GetActiveObjectsCount() const {
        return static_cast<int>(_pooledObjects.size() -
                                std::ranges::count_if(_pooledObjects, &ObjectPool::IsFree));
    }
    const std::vector<engine::Ref<T>>& GetAll() const { return _pooledObjects; }

    static bool IsFree(const T* object) { return !object->Object().IsOn(); }

private:
    Create _createObjectFunction;
    std::vector<engine::Ref<T>> _pooledObjects;
};

}  // namespace sdk
