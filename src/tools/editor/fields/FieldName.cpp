#include "tools/editor/fields/FieldName.h"

#include "engine/base/Format.h"

namespace tools {

// Searches the type alone, without a record, so names can be checked before there is anything to
// edit.
std::string FaultOfField(const engine::Type& record, std::string_view name) {
    void* nobody = nullptr;
    return record.FindField(name, nobody)
               ? ""
               : engine::Format("{0} has no \"{1}\"", record.shortName, name);
}

}  // namespace tools
