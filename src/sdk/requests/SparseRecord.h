#pragma once

#include <initializer_list>
#include <string>
#include <string_view>

#include "engine/base/Json.h"
#include "engine/data/Fields.h"

namespace sdk {

// A record as the server of accounts and its file on the device want it: an empty text is null, and
// what a record calls optional is left out while it is empty, 0 or false.
engine::Json WriteSparse(const engine::Type& type, const void* record);

template <class T>
engine::Json WriteSparse(const T& record) {
    return WriteSparse(engine::TypeOf<T>(), &record);
}

// Beside the FIELDS of the record:
//
//     static const OptionalFields initRequest(&InitRequestData::StaticType, {"adid", "locale"});
struct OptionalFields {
    OptionalFields(const engine::Type& (*type)(), std::initializer_list<std::string_view> names);
};

}  // namespace sdk
