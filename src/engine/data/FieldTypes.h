#pragma once

// How each C++ type describes itself; included by Fields.h alone.

namespace engine {

namespace detail {

template <class T>
void DescribeNumber(Type& type) {
    type.getWhole = [](const void* value) {
        return static_cast<std::int64_t>(*static_cast<const T*>(value));
    };
    type.setWhole = [](void* value, std::int64_t whole) {
        *static_cast<T*>(value) = static_cast<T>(whole);
    };
}

template <class T>
void DescribeReal(Type& type) {
    type.isFloat = sizeof(T) == sizeof(float);
    type.getReal = [](const void* value) {
        return static_cast<double>(*static_cast<const T*>(value));
    };
    type.setReal = [](void* value, double real) { *static_cast<T*>(value) = static_cast<T>(real); };
}

template <class List>
void DescribeList(Type& type) {
    static_assert(!std::same_as<List, std::vector<bool>>,
                  "use std::vector<char> or an enumeration");
    using Item = typename ListOf<List>::Item;
    static_assert(!std::same_as<List, std::vector<Item>> || !IsLink<Item>,
                  "use Refs<T>, which passes over empty ones");
    type.item = &TypeOf<Item>();
    type.count = [](const void* list) { return static_cast<const List*>(list)->size(); };
    type.resize = [](void* list, std::size_t count) { static_cast<List*>(list)->resize(count); };
    type.at = [](void* list, std::size_t i) -> void* { return &(*static_cast<List*>(list))[i]; };
    type.remove = [](void* list, std::size_t i) {
        std::vector<Item>& items = *static_cast<List*>(list);
        items.erase(items.begin() + static_cast<std::ptrdiff_t>(i));
    };
}

template <class T>
const Type* RecordTypeOrNull() {
    if constexpr (IsRecord<T>) {
        return &T::StaticType();
    } else {
        return nullptr;
    }
}

template <class Link>
void DescribeLink(Type& type) {
    using Target = typename LinkTo<Link>::Target;
    type.item = RecordTypeOrNull<Target>();
    type.getLink = [](const void* link) -> Referable* {
        Target* target = static_cast<const Link*>(link)->Get();
        if constexpr (std::derived_from<Target, Referable>) {
            return const_cast<std::remove_const_t<Target>*>(target);
        } else {
            return dynamic_cast<Referable*>(target);
        }
    };
    type.setLink = [](void* link, Referable* target) {
        Target* fitting = dynamic_cast<Target*>(target);
        *static_cast<Link*>(link) = fitting;
        return fitting || !target;
    };
}

template <class Owned>
void DescribeOwned(Type& type) {
    using Target = typename OwnedBy<Owned>::Target;
    type.item = &Target::StaticType();
    type.ownedType = [](const void* owned) -> const Type* {
        const Owned& one = *static_cast<const Owned*>(owned);
        return one ? &one->GetType() : nullptr;
    };
    type.getOwned = [](void* owned) -> void* { return static_cast<Owned*>(owned)->get(); };
    type.setOwned = [](void* owned, const Type* made) {
        // Only bases that lie at the start of their object can be owned through them.
        if (made && (!made->make || !made->Is(Target::StaticType()))) {
            return false;
        }
        static_cast<Owned*>(owned)->reset(made ? static_cast<Target*>(made->make()) : nullptr);
        return true;
    };
}

// A hook that a class left alone still belongs to Component. No concept: that would take one that
// isn't public for none, and it would never run.
template <class T>
constexpr bool OverridesStep = !std::same_as<decltype(&T::EachStep), void (Component::*)()>;
template <class T>
constexpr bool OverridesLateStep = !std::same_as<decltype(&T::EachLateStep), void (Component::*)()>;

template <class T>
void DescribeMaking(Type& type) {
    if constexpr (!std::is_abstract_v<T> && std::is_default_constructible_v<T>) {
        type.make = []() -> void* { return new T; };
        type.unmake = [](void* record) { delete static_cast<T*>(record); };
        if constexpr (std::derived_from<T, Component>) {
            type.makeComponent = []() -> Component* { return new T; };
        }
    }
    if constexpr (std::derived_from<T, Component>) {
        type.hasStep = OverridesStep<T>;
        type.hasLateStep = OverridesLateStep<T>;
        if constexpr (requires { T::Moment; }) {
            type.stepMoment = static_cast<int>(T::Moment);
        }
    }
    if constexpr (requires(T record) { record.OnBeforeSerialize(); }) {
        type.onBeforeSerialize = [](void* record) { static_cast<T*>(record)->OnBeforeSerialize(); };
    }
    if constexpr (requires(T record) { record.OnAfterDeserialize(); }) {
        type.onAfterDeserialize = [](void* record) {
            static_cast<T*>(record)->OnAfterDeserialize();
        };
    }
    if constexpr (requires(T record, const Json& json) { record.ReadJson(json); }) {
        type.writeJson = [](const void* record) -> std::string {
            return static_cast<const T*>(record)->WriteJson();
        };
        type.readJson = [](void* record, const Json& json) {
            static_cast<T*>(record)->ReadJson(json);
        };
    }
    if constexpr (requires(const T record) { record.Fault(); }) {
        type.fault = [](const void* record) -> std::string {
            return static_cast<const T*>(record)->Fault();
        };
    }
    if constexpr (std::derived_from<T, Referable>) {
        type.asReferable = [](void* record) -> Referable* { return static_cast<T*>(record); };
    }
}

template <class Arg = void, class...>
constexpr FindName FindOf() {
    if constexpr (IsName<Arg>) {
        return &Arg::Find;
    } else {
        return nullptr;
    }
}

template <class Class, class Result, class... Args>
struct MethodShape {
    static_assert(sizeof...(Args) <= 1, "data passes one value at most");
    static constexpr bool TakesValue = sizeof...(Args) == 1;
    static constexpr bool TakesObject =
        ((std::is_pointer_v<Args> || IsLink<std::remove_cvref_t<Args>> ||
          std::same_as<std::remove_cvref_t<Args>, Value>) ||
         ...);
    static constexpr FindName Find = FindOf<std::remove_cvref_t<Args>...>();

    template <class Self, auto method>
    static void Call(void* self, const Value& value) {
        Self* object = static_cast<Self*>(self);
        if constexpr (requires(Result result) { std::move(result).Start(); }) {
            (object->*method)(FromValue<std::remove_cvref_t<Args>>(value)...).Start();  // a routine
        } else {
            (object->*method)(FromValue<std::remove_cvref_t<Args>>(value)...);
        }
    }
};

template <class Class, class Result, class... Args>
MethodShape<Class, Result, Args...> ShapeOf(Result (Class::*)(Args...));
template <class Class, class Result, class... Args>
MethodShape<Class, Result, Args...> ShapeOf(Result (Class::*)(Args...) const);

}  // namespace detail

template <class Self, auto method>
Method DescribeMethod(std::string_view name) {
    using Shape = decltype(detail::ShapeOf(method));
    return {name, Shape::TakesValue, Shape::TakesObject, Shape::Find,
            &Shape::template Call<Self, method>};
}

template <class T>
const Type& DescribeRecord(std::vector<Field> fields) {
    Type& type = detail::NewTypeOf<T>(Type::Kind::Record);
    if constexpr (requires { typename T::Base; }) {
        if constexpr (!std::same_as<typename T::Base, T>) {
            using Base = typename T::Base;
            type.base = &Base::StaticType();
            T* somewhere = reinterpret_cast<T*>(0x10000);
            type.baseOffset = reinterpret_cast<char*>(static_cast<Base*>(somewhere)) -
                              reinterpret_cast<char*>(somewhere);
        }
    }
    type.fields = std::move(fields);
    detail::DescribeMaking<T>(type);
    return type;
}

template <class T>
const Type& DescribeValue() {
    using Kind = Type::Kind;
    if constexpr (std::same_as<T, bool>) {
        Type& type = detail::NewTypeOf<T>(Kind::Bool);
        detail::DescribeNumber<T>(type);
        return type;
    } else if constexpr (std::integral<T> || std::is_enum_v<T>) {
        Type& type = detail::NewTypeOf<T>(std::is_enum_v<T> ? Kind::Enum : Kind::Whole);
        detail::DescribeNumber<T>(type);
        return type;
    } else if constexpr (std::floating_point<T>) {
        Type& type = detail::NewTypeOf<T>(Kind::Real);
        detail::DescribeReal<T>(type);
        return type;
    } else if constexpr (std::same_as<T, std::string>) {
        return detail::NewTypeOf<T>(Kind::Text);
    } else if constexpr (IsName<T>) {
        Type& type = detail::NewTypeOf<T>(Kind::Text);
        type.findName = &T::Find;
        return type;
    } else if constexpr (detail::IsList<T>) {
        Type& type = detail::NewTypeOf<T>(Kind::List);
        detail::DescribeList<T>(type);
        return type;
    } else if constexpr (detail::IsLink<T>) {
        Type& type = detail::NewTypeOf<T>(Kind::Link);
        detail::DescribeLink<T>(type);
        return type;
    } else if constexpr (detail::IsOwned<T>) {
        Type& type = detail::NewTypeOf<T>(Kind::Owned);
        detail::DescribeOwned<T>(type);
        return type;
    } else if constexpr (detail::IsEvent<T>) {
        Type& type = detail::NewTypeOf<T>(Kind::Calls);
        type.wired = [](void* event) -> std::vector<WiredCall>& {
            return static_cast<T*>(event)->wired;
        };
        return type;
    } else {
        static_assert(detail::IsRecord<T>, "a field of a type that data can't hold: REFLECTED?");
        return T::StaticType();
    }
}

template <class T>
const Type& TypeOf() {
    static const Type& type = DescribeValue<T>();
    return type;
}

}  // namespace engine
