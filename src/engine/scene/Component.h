#pragma once

#include <concepts>
#include <cstdint>
#include <string>

#include "engine/base/Ref.h"
#include "engine/data/Fields.h"

namespace engine {

class SceneObject;

// When in a step the components of a type have their EachStep: what moves others comes before what
// looks at them. A type says so by `static constexpr StepMoment Moment = StepMoment::Clips;`.
enum class StepMoment { Input, Calls, Tweens, Clips, Normal };

// One ability of a scene object. Override the hooks that are needed; a component without EachStep
// costs nothing while it rests.
class Component : public Referable {
public:
    static const Type& StaticType();
    virtual const Type& GetType() const { return StaticType(); }

    SceneObject& Object() const { return *object; }

    // A component that is switched off only stops stepping; its routines go on.
    bool IsEnabled() const { return enabled; }
    void SetEnabled(bool enabled);

    // Between WhenEnabled and WhenDisabled: it is on, and so is all above it.
    bool TakesPart() const { return taking; }

    // Counts up with every component made: the order of creation.
    std::int64_t Serial() const { return serial; }

    // Takes this component alone off its object, at the end of the step.
    void Remove();

    // Once, inside the call that made it, or when its object is first active.
    virtual void WhenCreated() {}
    // Each time it starts or stops to take part.
    virtual void WhenEnabled() {}
    virtual void WhenDisabled() {}
    // Once, before its first step: by then whoever made it has set its fields.
    virtual void WhenStarted() {}
    // Inside the call that destroys it, while all below its object is still alive and may be saved.
    virtual void BeforeDestroyed() {}
    virtual void WhenDestroyed() {}

    virtual void EachStep() {}
    virtual void EachLateStep() {}

    // Data has written its fields.
    virtual void WhenRead() {}

    // The whole application.
    virtual void WhenPaused(bool /*paused*/) {}
    virtual void WhenFocused(bool /*focused*/) {}
    virtual void WhenQuitting() {}

    // "match3:windows/TimeUp.scene:12"; empty when no file has it.
    std::string WrittenAt() const;

private:
    friend class SceneObject;
    friend class TemplateBuilder;
    friend class World;

    void TakeIn();  // what data has written
    void Refresh();
    void MarkGone();
    void End();

    SceneObject* object = nullptr;
    std::int64_t serial = 0;
    const std::string* file = nullptr;
    int line = 0;
    bool enabled = true;
    bool created = false;
    bool taking = false;  // part: between WhenEnabled and WhenDisabled
    bool started = false;
    bool ended = false;  // WhenDestroyed ran
};

// A component type that is REFLECTED itself, not only its base.
template <class T>
concept ReflectedComponent = std::derived_from<T, Component> &&
                             std::same_as<decltype(&T::GetType), const Type& (T::*)() const>;

// The component as a T; null when it is none. Several times quicker than a dynamic_cast: an
// interface asks it of all its components in every frame.
template <class T>
T* As(Component& component) {
    if constexpr (ReflectedComponent<T>) {
        return component.GetType().Is(T::StaticType()) ? static_cast<T*>(&component) : nullptr;
    } else {
        return dynamic_cast<T*>(&component);
    }
}

}  // namespace engine
