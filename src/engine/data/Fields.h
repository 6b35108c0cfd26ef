#pragma once

#include <concepts>
#include <memory>
#include <string>
#include <type_traits>
#include <vector>

#include "engine/base/Event.h"
#include "engine/base/Refs.h"
#include "engine/base/Vector.h"
#include "engine/data/FieldMacros.h"
#include "engine/data/Type.h"

// Telling the game what a class consists of:
//
//     class Door : public Component {          // in the header
//         REFLECTED(Component)                 // its base; nothing for a plain record
//         float width = 2;
//         void Open();
//     };
//
//     FIELDS(Door, width)                      // in the .cpp, outside of functions
//     METHODS(Door, Open)                      // what data may call by name
//     NAMES(DoorKind, Wood, Glass)             // the values of an enumeration
//
// FIELDS(Door, FIELD_AS(width, "m_Width")) is for a field that files call otherwise.
//
// That serves scene files, data assets, saves, copies, buttons wired in data. What follows
// REFLECTED is public until the class says otherwise.

#define REFLECTED(...)                         \
public:                                        \
    __VA_OPT__(using Base = __VA_ARGS__;)      \
    static const ::engine::Type& StaticType(); \
    const ::engine::Type& GetType() const {    \
        return StaticType();                   \
    }

#define FIELDS(Class, ...)                                                  \
    const ::engine::Type& Class::StaticType() {                             \
        using Self = Class;                                                 \
        static const ::engine::Type& type = ::engine::DescribeRecord<Self>( \
            {ENGINE_EACH(ENGINE_FIELD __VA_OPT__(, ) __VA_ARGS__)});        \
        return type;                                                        \
    }                                                                       \
    static const ::engine::KnownType ENGINE_UNIQUE(knownType)(&Class::StaticType);

// For a value that knows nothing of field tables: its header says `template <> const Type&
// TypeOf<Value>();`, and its .cpp this, within the namespace engine.
#define FIELDS_OF(Value, ...)                                                                     \
    template <>                                                                                   \
    const Type& TypeOf<Value>() {                                                                 \
        using Self = Value;                                                                       \
        static const Type& type = DescribeRecord<Self>({ENGINE_EACH(ENGINE_FIELD, __VA_ARGS__)}); \
        return type;                                                                              \
    }                                                                                             \
    static const KnownType ENGINE_UNIQUE(knownValue)(&TypeOf<Value>);

#define METHODS(Class, ...)                                                                  \
    static const ::engine::KnownMethods ENGINE_UNIQUE(knownMethods)(&Class::StaticType, [] { \
        using Self = Class;                                                                  \
        return std::vector<::engine::Method>{                                                \
            ENGINE_EACH(ENGINE_METHOD __VA_OPT__(, ) __VA_ARGS__)};                          \
    });

#define NAMES(Enum, ...)                                                                      \
    static const ::engine::KnownNames ENGINE_UNIQUE(knownNames)(&::engine::TypeOf<Enum>, [] { \
        using enum Enum;                                                                      \
        return ::engine::EnumNames{ENGINE_EACH(ENGINE_NAME __VA_OPT__(, ) __VA_ARGS__)};      \
    });

#define FIELD_AS(field, nameInFiles) (field, nameInFiles)

// "field", or "(field, name)".
#define ENGINE_FIELD(field) ENGINE_PASTE(ENGINE_FIELD_, ENGINE_IS_PAIR(field))(field)
#define ENGINE_FIELD_0(field) ENGINE_FIELD_NAMED(field, #field)
#define ENGINE_FIELD_1(pair) ENGINE_FIELD_NAMED pair
#define ENGINE_FIELD_NAMED(field, name) \
    ::engine::Field{name, offsetof(Self, field), &::engine::TypeOf<decltype(Self::field)>},
#define ENGINE_METHOD(method) ::engine::DescribeMethod<Self, &Self::method>(#method),
#define ENGINE_NAME(value) std::pair<std::string_view, std::int64_t>{#value, std::int64_t(value)},

namespace engine {

// They only remember; a type is described when somebody first asks for it.
struct KnownType {
    explicit KnownType(const Type& (*type)());
};
struct KnownMethods {
    KnownMethods(const Type& (*type)(), std::vector<Method> (*methods)());
};
struct KnownNames {
    KnownNames(const Type& (*type)(), EnumNames (*names)());
};

namespace detail {

Type& NewType(Type::Kind kind, std::string_view prettyFunction, std::size_t size);

template <class T>
Type& NewTypeOf(Type::Kind kind) {
    return NewType(kind, __PRETTY_FUNCTION__, sizeof(T));
}

template <class T>
struct ListOf;
template <class T>
struct ListOf<std::vector<T>> {
    using Item = T;
};
template <class T>
struct ListOf<Refs<T>> {
    using Item = Ref<T>;
};
template <class T>
concept IsList = requires { typename ListOf<T>::Item; };

template <class T>
struct LinkTo;
template <class T>
struct LinkTo<Ref<T>> {
    using Target = T;
};
template <class T>
concept IsLink = requires { typename LinkTo<T>::Target; };

template <class T>
struct OwnedBy;
template <class T>
struct OwnedBy<std::unique_ptr<T>> {
    using Target = T;
};
template <class T>
concept IsOwned = requires { typename OwnedBy<T>::Target; };

template <class T>
concept IsEvent = requires(T event) { event.wired; };

template <class T>
concept IsRecord = requires { T::StaticType(); };

}  // namespace detail

// One for each C++ type that a field can have.
template <class T>
const Type& TypeOf();

template <>
const Type& TypeOf<Vec2>();
template <>
const Type& TypeOf<Vec3>();
template <>
const Type& TypeOf<Colour>();
template <>
const Type& TypeOf<Rect>();

}  // namespace engine

#include "engine/data/FieldTypes.h"
