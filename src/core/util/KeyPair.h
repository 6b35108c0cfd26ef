#pragma once

#include "engine/data/Fields.h"

namespace core {

// A line of a table in settings.
template <class Key, class Value>
struct KeyPair {
    REFLECTED()
    Key key{};
    Value value{};
};

template <class Key, class Value>
const engine::Type& KeyPair<Key, Value>::StaticType() {
    using Self = KeyPair;
    static const engine::Type& type =
        engine::DescribeRecord<Self>({ENGINE_EACH(ENGINE_FIELD, key, value)});
    return type;
}

}  // namespace core
