#pragma once

#include <functional>
#include <stdexcept>
#include <vector>

#include "engine/base/Ref.h"

namespace core {

// Things for reuse; when there are none, the generator makes one. It owns nothing.
template <class T>
class Pool {
public:
    using Generator = std::function<T&()>;

    explicit Pool(Generator generator) : ObjectGenerator(std::move(generator)) {
        if (!ObjectGenerator) {
            throw std::invalid_argument("a pool needs a generator");
        }
    }

    bool IsEmpty() const { return _objects.empty(); }

    void Precache(int count) {
        for (int i = 0; i < count; ++i) {
            PutObject(ObjectGenerator());
        }
    }

    T& GetObject() {
        while (!_objects.empty()) {
            engine::Ref<T> last = std::move(_objects.back());
            _objects.pop_back();
            if (last) {
                return *last;
            }
        }
        return ObjectGenerator();
    }

    void PutObject(T& object) { _objects.push_back(&object); }

    // The next one to be handed out first.
    std::vector<engine::Ref<T>> GetObjectReferences() const {
        return {_objects.rbegin(), _objects.rend()};
    }

    void Clear() { _objects.clear(); }

private:
    std::vector<engine::Ref<T>> _objects;
    Generator ObjectGenerator;
};

}  // namespace core
