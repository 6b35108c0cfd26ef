#pragma once

#include <string>

#include "engine/base/Json.h"
#include "engine/data/Fields.h"

namespace engine {

// A record as JSON: its told fields under their names, the base's first, enumerations as numbers.
// References and wired calls stay behind.
std::string WriteRecord(const Type& type, void* record);

// Fills a record that is there already: what the document lacks keeps its value, what the record
// lacks is passed over, lists are replaced.
void ReadRecord(const Type& type, void* record, const Json& json);

template <class T>
std::string WriteRecord(T& record) {
    return WriteRecord(TypeOf<T>(), &record);
}

template <class T>
void ReadRecord(T& record, const Json& json) {
    ReadRecord(TypeOf<T>(), &record, json);
}

}  // namespace engine
