#pragma once

#include "engine/data/CopyFields.h"
#include "engine/data/Fields.h"

namespace tools {

struct ObjectExtensions {
    // A copy that has nothing in common with its source, however deep.
    template <class Record>
    static Record DeepClone(const Record& source) {
        Record copy;
        engine::CopyFields(engine::TypeOf<Record>(), &source, &copy);
        return copy;
    }
};

}  // namespace tools
