#pragma once

#include <string>
#include <string_view>

#include "engine/data/Type.h"
#include "engine/motion/TweenTask.h"
#include "engine/scene/SceneObject.h"

namespace engine {

struct PlaceProperty;

// Something about an object that data moves, by its name: "position", "scale", "turn", "active", or
// a told field of one of its components, or a part of one: "SpriteRenderer.picture",
// "Visual.colour.a".
class Property {
public:
    Property() = default;
    Property(SceneObject* object, std::string_view name);

    // False when the object has none of that name, or has gone.
    explicit operator bool() const { return component || object; }

    TweenValue Get() const;
    void Set(const TweenValue& value) const;
    void SetText(const std::string& text) const;

    // What such a property holds; null when there can be none of that name.
    static const Type* TypeNamed(std::string_view name);

    // Up to four numbers in place of a value: those of its fields, or the one that it is.
    static bool HasNumbers(const Type& type);
    static TweenValue NumbersIn(const Type& type, const void* value);

    // What data leaves out: "scale 2" is wide and high, "turn 90" about z, as in a scene.
    static TweenValue FillIn(std::string_view name, std::size_t given, TweenValue value);

private:
    const Type* type = nullptr;

    Ref<SceneObject> object;  // for what is its own
    const PlaceProperty* place = nullptr;

    Ref<Component> component;  // for its fields
    void* field = nullptr;
};

}  // namespace engine
