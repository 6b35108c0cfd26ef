/*
 * Gives a scene object a slot for a single component and keeps the scene tree in step with it.
 * Insert and Extract move the held thing's object under the slot's own or out from under it. Both
 * then tell the subclass through a virtual handler first, and listeners through an event second.
 */
#pragma once

#include <stdexcept>

#include "engine/base/Event.h"
#include "engine/scene/SceneObject.h"

namespace match3 {

template <class T>
class IContainer {
public:
    virtual ~IContainer() = default;

    virtual T* Content() const = 0;
    virtual void Insert(T* inserted) = 0;
    virtual T* Extract() = 0;  // null when there was nothing in it
};

// Holds one thing at most, whose object then lies below its own.
template <std::derived_from<engine::Component> T>
class Container : public engine::Component, public IContainer<T> {
public:
    T* Content() const override { return content; }

    void Insert(T* inserted) override {
        if (!inserted) {
            throw std::invalid_argument("there is nothing to insert");
        }
        // Putting the same thing in twice throws too, so Extract has to come first.
        if (content) {
            throw std::logic_error("Container is full.");
        }
        content = inserted;
        inserted->Object().SetParent(&Object());
        inserted->Object().SetPosition({});
        OnInsertHandler(*inserted);
        OnInsertEvent(inserted);
    }

    T* Extract() override {
        T* taken = content;
        // Emptied before the handler and event run, so they already find Content() null.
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
