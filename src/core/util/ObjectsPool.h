#pragma once

#include <vector>

#include "engine/scene/World.h"

namespace core {

// Copies of a template, for reuse: the last one given back is the next one handed out. They are
// handed out as they were given back.
template <class T>
class ObjectsPool {
public:
    // Copies go below `root`; without one, to the top of the scene.
    explicit ObjectsPool(T& original, engine::SceneObject* root = nullptr)
        : _template(&original), _root(root) {}

    T& Pop() {
        while (!_pool.empty()) {
            engine::Ref<T> last = std::move(_pool.back());
            _pool.pop_back();
            if (last) {
                return *last;
            }
        }
        return *engine::World::Current().Clone(_template->Object(), _root).template Get<T>();
    }

    void Push(T& object) { _pool.push_back(&object); }

private:
    engine::Ref<T> _template;
    engine::Ref<engine::SceneObject> _root;
    std::vector<engine::Ref<T>> _pool;
};

}  // namespace core
