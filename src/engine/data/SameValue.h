#pragma once

#include "engine/data/Fields.h"

namespace engine {

// Whether two values of a type say the same, however deep. References are the same when they point
// at the same thing; wired calls aren't looked at.
bool SameValue(const Type& type, const void* one, const void* other);

template <class T>
bool SameValue(const T& one, const T& other) {
    return SameValue(TypeOf<T>(), &one, &other);
}

}  // namespace engine
