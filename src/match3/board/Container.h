#pragma once

#include <stdexcept>

#include "engine/base/Event.h"
#include "engine/scene/SceneObject.h"

namespace match3 {

// Holds one thing at most, whose object then lies below its own.
template <std::derived_from<engine::Component> T>
class Container : public engine::Component {
public:
    T* Content() const { return content; }

    void Insert(T* inserted) {
        if (!inserted) {
            throw std::invalid_argument("there is nothing to insert");
        }
        if (content) {
            throw std::logic_error("Container is full.");
        }
        content = inserted;
        inserted->Object().SetParent(&Object());
        inserted->Object().SetPosition({});
        OnInsertHandler(*inserted);
        OnInsertEvent(inserted);
    }

    // Null when there was nothing in it.
    T* Extract() {
        T* taken = content;
        content = nullptr;
        if (taken) {
            taken->Object().SetParent(nullptr);
            OnExtractHandler(*taken);
            OnExtractEvent(taken);
        }
        return taken;
    }

    engine::Event<T*> OnInsertEvent;
    engine::Event<T*> OnExtractEvent;

protected:
    virtual void OnInsertHandler(T&) {}
    virtual void OnExtractHandler(T&) {}

private:
    engine::Ref<T> content;
};

}  // namespace match3
