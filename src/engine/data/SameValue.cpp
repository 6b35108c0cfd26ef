/*
 * Compares two values of one type by its description. SameValue decides by kind and calls itself
 * again for what lies inside: through SameFields for records, through SameItems for lists, and
 * directly for owned records. Both pointers must be to values of exactly the given type.
 */
#include "engine/data/SameValue.h"

namespace engine {

using Kind = Type::Kind;

// EachField walks only one record. The counterpart lies at the same distance from the start of the
// other, inherited fields included: 16 bytes into `one` means 16 bytes into `other`.
static bool SameFields(const Type& type, void* one, char* other) {
    bool same = true;
    type.EachField(one, [&](const Field& field, void* value) {
        std::ptrdiff_t place = static_cast<char*>(value) - static_cast<char*>(one);
        same = same && SameValue(field.type(), value, other + place);
    });
    return same;
}

static bool SameItems(const Type& list, void* one, void* other) {
    const std::size_t count = list.count(one);
    // With unequal counts no item is touched, so `at` never runs past the shorter list.
    bool same = count == list.count(other);
    for (std::size_t i = 0; same && i < count; ++i) {
        same = SameValue(*list.item, list.at(one, i), list.at(other, i));
    }
    return same;
}

bool SameValue(const Type& type, const void* one, const void* other) {
    void* left = const_cast<void*>(one);
    void* right = const_cast<void*>(other);
    switch (type.kind) {
        case Kind::Bool:
        case Kind::Whole:
        case Kind::Enum:
            return type.getWhole(one) == type.getWhole(other);
        case Kind::Real:
            // Plain comparison of doubles: 0.0 and -0.0 are the same, NaN differs even from
            // itself.
            return type.getReal(one) == type.getReal(other);
        case Kind::Text:
            return *static_cast<const std::string*>(one) == *static_cast<const std::string*>(other);
        case Kind::Record:
            return SameFields(type, left, static_cast<char*>(right));
        case Kind::List:
            return SameItems(type, left, right);
        case Kind::Link:
            return type.getLink(one) == type.getLink(other);
        case Kind::Owned: {
            // The types must match before the contents are compared, as one description serves to
            // read both. Two empty ones are the same.
            const Type* made = type.ownedType(one);
            return made == type.ownedType(other) &&
                   (!made || SameValue(*made, type.getOwned(left), type.getOwned(right)));
        }
        case Kind::Calls:
            return true;
    }
    return true;
}

}  // namespace engine
