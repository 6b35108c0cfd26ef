#pragma once

#include <functional>

#include "core/util/ObjectsPool.h"

namespace core {

// A pool that remembers what it has handed out and can take all of it back.
template <class T>
class ObjectsPoolWithList {
public:
    using Action = std::function<void(T&)>;

    ObjectsPoolWithList(T& original, engine::SceneObject* root, Action popAction, Action pushAction)
        : pool(original, root),
          popAction(std::move(popAction)),
          pushAction(std::move(pushAction)) {}

    T& Pop() {
        T& object = pool.Pop();
        list.push_back(&object);
        popAction(object);
        return object;
    }

    void Push(T& object) {
        pushAction(object);
        std::erase(list, &object);
        pool.Push(object);
    }

    // Takes everything back, the last one handed out first.
    void Clear() {
        while (!list.empty()) {
            if (T* last = list.back()) {
                Push(*last);
            } else {
                list.pop_back();  // destroyed by somebody
            }
        }
    }

    const std::vector<engine::Ref<T>>& List() const { return list; }

private:
    ObjectsPool<T> pool;
    std::vector<engine::Ref<T>> list;
    Action popAction;
    Action pushAction;
};

}  // namespace core
