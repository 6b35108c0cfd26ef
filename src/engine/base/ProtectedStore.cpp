#include "engine/base/ProtectedStore.h"

namespace engine {

std::optional<std::string> ProtectedStore::Get(std::string_view name) const {
    const Json* value = stored.values.Find(name);
    return value ? std::optional(value->Text()) : std::nullopt;
}

bool ProtectedStore::Set(std::string_view name, std::string_view value) {
    stored.values.Set(name, value);
    return stored.Write();
}

bool ProtectedStore::Delete(std::string_view name) {
    stored.values.Remove(name);
    return stored.Write();
}

}  // namespace engine
