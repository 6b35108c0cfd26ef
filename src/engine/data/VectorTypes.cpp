#include "engine/data/Fields.h"

// The small values below everything don't know of field tables.
#define VALUE_FIELDS(Value, ...)                                                                  \
    template <>                                                                                   \
    const Type& TypeOf<Value>() {                                                                 \
        using Self = Value;                                                                       \
        static const Type& type = DescribeRecord<Self>({ENGINE_EACH(ENGINE_FIELD, __VA_ARGS__)}); \
        return type;                                                                              \
    }                                                                                             \
    static const KnownType ENGINE_UNIQUE(knownValue)(&TypeOf<Value>);

namespace engine {

VALUE_FIELDS(Vec2, x, y)
VALUE_FIELDS(Vec3, x, y, z)
VALUE_FIELDS(Colour, r, g, b, a)
VALUE_FIELDS(Rect, x, y, width, height)

}  // namespace engine

#undef VALUE_FIELDS
