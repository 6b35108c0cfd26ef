#pragma once

#include <initializer_list>
#include <stdexcept>
#include <string>

#include "engine/base/Json.h"

namespace statistics {

// What a kind of record consists of: its members in their order, each with what it says until
// somebody knows better. Who writes records and who receives them look at the same tables.
struct RecordKind {
    using Members = engine::Json::Members;

    const char* name;
    Members members;

    static Members Join(std::initializer_list<Members> parts) {
        Members all;
        for (const Members& part : parts) {
            all.insert(all.end(), part.begin(), part.end());
        }
        return all;
    }
};

// One record. It has the members of its kind and no others.
class Record {
public:
    explicit Record(const RecordKind& kind) : json(engine::Json::Object(kind.members)) {}

    void Set(const RecordKind::Members& values) {
        for (const auto& [member, value] : values) {
            if (!json.Has(member)) {
                throw std::logic_error("no such record has " + member);
            }
            json.Set(member, value);
        }
    }

    engine::Json json;
};

}  // namespace statistics
