#pragma once

#include <string>
#include <string_view>

#include "engine/data/Fields.h"

namespace tools {

// Empty when records of that type have the field.
std::string FaultOfField(const engine::Type& record, std::string_view name);

// Names a field of one type of record. What it hasn't got is a fault in the file.
template <class Record>
struct FieldName : std::string {
    static engine::Meaning Find(std::string_view name, std::string_view /*saidBy*/) {
        return {std::string(name), FaultOfField(engine::TypeOf<Record>(), name)};
    }
};

}  // namespace tools
