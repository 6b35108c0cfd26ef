#pragma once

#include <concepts>
#include <cstddef>
#include <cstdint>
#include <stdexcept>
#include <string>
#include <string_view>
#include <type_traits>
#include <variant>

#include "engine/base/Meaning.h"
#include "engine/base/Ref.h"
#include "engine/base/Vector.h"

namespace engine {

// A value given to a method that data calls by name.
using Value =
    std::variant<std::monostate, bool, std::int64_t, double, std::string, Vec2, Ref<Referable>>;

// What a value becomes for a parameter of type T; throws where that can't be.
template <class T>
T FromValue(const Value& value) {
    if constexpr (std::same_as<T, Value>) {
        return value;
    } else if constexpr (std::same_as<T, Vec2>) {
        if (auto vector = std::get_if<Vec2>(&value)) {
            return *vector;
        }
    } else if constexpr (std::is_arithmetic_v<T> || std::is_enum_v<T>) {
        if (auto flag = std::get_if<bool>(&value)) {
            return static_cast<T>(*flag);
        }
        if (auto whole = std::get_if<std::int64_t>(&value)) {
            return static_cast<T>(*whole);
        }
        if (auto real = std::get_if<double>(&value)) {
            return static_cast<T>(*real);
        }
    } else if constexpr (std::constructible_from<T, std::string>) {
        if (auto text = std::get_if<std::string>(&value)) {
            return T(*text);
        }
    } else if constexpr (std::is_pointer_v<T>) {
        if (auto target = std::get_if<Ref<Referable>>(&value)) {
            return dynamic_cast<T>(target->Get());
        }
    } else if constexpr (requires(T ref) { ref.Lost(); }) {
        if (auto target = std::get_if<Ref<Referable>>(&value)) {
            return T(dynamic_cast<decltype(T().Get())>(target->Get()));
        }
    }
    throw std::invalid_argument("a method was given a value of a type that it doesn't take");
}

template <class T>
Value ToValue(const T& value) {
    if constexpr (std::same_as<T, bool> || std::same_as<T, Vec2>) {
        return value;
    } else if constexpr (std::integral<T> || std::is_enum_v<T>) {
        return static_cast<std::int64_t>(value);
    } else if constexpr (std::floating_point<T>) {
        return static_cast<double>(value);
    } else if constexpr (std::convertible_to<T, std::string_view>) {
        return std::string(value);
    } else if constexpr (std::convertible_to<T, Referable*>) {
        return Ref<Referable>(static_cast<Referable*>(value));
    } else {
        return std::monostate();
    }
}

// A method that data can call by its name, with one value or none.
struct Method {
    std::string_view name;
    bool takesValue = false;
    bool takesObject = false;     // the value may be one
    FindName findName = nullptr;  // the value names something
    void (*call)(void* self, const Value& value) = nullptr;
};

// One line of "when this happens, call that" as data tells it.
struct WiredCall {
    Ref<Referable> target;
    const Method* method = nullptr;
    std::ptrdiff_t offset = 0;  // from the target's start to the base that has the method
    Value argument;             // none: what the event itself passes on

    void operator()(const Value& passed) const {
        if (Referable* alive = target.Get()) {
            void* self = static_cast<char*>(dynamic_cast<void*>(alive)) + offset;
            bool own = !std::holds_alternative<std::monostate>(argument);
            method->call(self, own ? argument : passed);
        }
    }
};

}  // namespace engine
