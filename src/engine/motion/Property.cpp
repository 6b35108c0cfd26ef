/*
 * Ties a name to something on an object and carries it as up to four numbers. The constructor
 * resolves the name once, either to the object itself or to a component with the type and address
 * of a field in it; Get and Set go by which of the two is there. TypeNamed resolves the same names
 * without an object. Get and Set don't check that a field can be held in numbers: HasNumbers must
 * be true of its type first.
 */
#include "engine/motion/Property.h"

#include <algorithm>

#include "engine/data/Fields.h"
#include "engine/motion/PlaceProperty.h"

namespace engine {

namespace {

using Kind = Type::Kind;

const PlaceProperty* FindPlaceProperty(std::string_view name) {
    return name == "position" ? &PlaceProperty::Position
           : name == "scale"  ? &PlaceProperty::Scale
           : name == "turn"   ? &PlaceProperty::Angles
                              : nullptr;
}

// Follows "colour.a" into a record. `record` moves on to the value; null: there is none of that
// name.
const Type* FindInnerField(const Type* type, std::string_view path, void*& record) {
    // For "colour.a" the first turn moves to colour and the second to a within it. An empty path
    // leaves type and record as they came.
    while (type && !path.empty()) {
        std::size_t dot = path.find('.');
        const Field* field = type->FindField(path.substr(0, dot), record);
        record = field ? field->In(record) : nullptr;
        type = field ? &field->type() : nullptr;
        path = dot == std::string_view::npos ? "" : path.substr(dot + 1);
    }
    return type;
}

// Cuts at the first dot only: "Visual.colour.a" gives the type Visual and "colour.a". Without a
// dot the type is null, and nothing will be found.
std::pair<const Type*, std::string_view> SplitPropertyName(std::string_view name) {
    std::size_t dot = name.find('.');
    bool hasField = dot != std::string_view::npos;
    return {hasField ? Type::Find(name.substr(0, dot)) : nullptr,
            hasField ? name.substr(dot + 1) : ""};
}

}  // namespace

Property::Property(SceneObject* owner, std::string_view name) {
    if (!owner) {
        return;
    }
    place = FindPlaceProperty(name);
    // For "active" place stays null, and by this Get and Set tell it from the others.
    if (place || name == "active") {
        object = owner;
        return;
    }
    auto [wanted, path] = SplitPropertyName(name);
    for (auto& one : owner->Components()) {
        if (wanted && !one->Gone() && one->GetType().Is(*wanted)) {
            // Casting to void* gives the start of the whole object, which is what its own type
            // from GetType must be paired with; the pointer to its base may lie elsewhere in it.
            field = dynamic_cast<void*>(one.get());
            type = FindInnerField(&one->GetType(), path, field);
            // The first component that fits decides. If it lacks the field, component stays empty,
            // the property counts as missing and no other is tried.
            component = type ? one.get() : nullptr;
            return;
        }
    }
}

TweenValue Property::Get() const {
    if (component) {
        return NumbersIn(*type, field);
    }
    return !object ? TweenValue() : place ? TweenValue(place->get(*object)) : object->IsOn();
}

void Property::Set(const TweenValue& value) const {
    if (object && place) {
        place->set(*object, value.As<Vec3>());
    } else if (object) {
        // Anything above 0 is on, so a movement from 1 to 0 switches off only when it arrives.
        object->SetActive(value.numbers[0] > 0);
    } else if (component) {
        if (type->setReal) {
            type->setReal(field, value.numbers[0]);
        } else if (type->setWhole) {
            type->setWhole(field, value.As<std::int64_t>());
        } else {
            // Hands out the numbers in the order of the fields. There are four at most, which the
            // limit in HasNumbers ensures.
            std::size_t next = 0;
            type->EachField(field, [&](const Field& part, void* number) {
                part.type().setReal(number, value.numbers[next++]);
            });
        }
        // The field was written behind the component's back, so it is told afterwards.
        component->WhenRead();
    }
}

void Property::SetText(const std::string& text) const {
    // The kind is checked because the cast below would take any field for a string.
    if (component && type->kind == Kind::Text) {
        *static_cast<std::string*>(field) = text;
        component->WhenRead();
    }
}

const Type* Property::TypeNamed(std::string_view name) {
    if (FindPlaceProperty(name)) {
        return &TypeOf<Vec3>();
    }
    if (name == "active") {
        return &TypeOf<bool>();
    }
    auto [component, path] = SplitPropertyName(name);
    char somewhere = 0;  // nothing is read or written there
    void* record = &somewhere;
    return component ? FindInnerField(component, path, record) : nullptr;
}

bool Property::HasNumbers(const Type& type) {
    if (type.kind != Kind::Record) {
        return type.getReal || type.getWhole;
    }
    auto isReal = [](const Field& field) { return field.type().kind == Kind::Real; };
    return !type.base && !type.fields.empty() && type.fields.size() <= 4 &&
           std::ranges::all_of(type.fields, isReal);
}

TweenValue Property::NumbersIn(const Type& type, const void* value) {
    if (type.getReal) {
        return type.getReal(value);
    }
    if (type.getWhole) {
        return static_cast<double>(type.getWhole(value));
    }
    TweenValue numbers;
    for (std::size_t i = 0; i < type.fields.size(); ++i) {
        numbers.numbers[i] = type.fields[i].type().getReal(type.fields[i].In(value));
    }
    return numbers;
}

// Given is how many numbers the data had: "scale 2" becomes 2, 2, 1, "scale 2 3" becomes 2, 3, 1,
// and "turn 90" becomes 0, 0, 90.
TweenValue Property::FillIn(std::string_view name, std::size_t given, TweenValue value) {
    auto& [x, y, z, w] = value.numbers;
    if (name == "scale" && given < 3) {
        y = given < 2 ? x : y;
        z = 1;
    } else if (name == "turn" && given == 1) {
        z = std::exchange(x, 0);
    }
    return value;
}

}  // namespace engine
