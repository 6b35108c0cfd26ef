#include "engine/base/Registry.h"

#include "engine/base/Log.h"

namespace engine {

static std::vector<const RegistryBase*>& AllRegistries() {
    static std::vector<const RegistryBase*> all;
    return all;
}

RegistryBase::RegistryBase() {
    AllRegistries().push_back(this);
}

RegistryBase::~RegistryBase() {
    std::erase(AllRegistries(), this);
}

std::vector<std::string> RegistryBase::DoubleClaims() {
    std::vector<std::string> found;
    for (const RegistryBase* registry : AllRegistries()) {
        registry->FindDoubles(found);
    }
    return found;
}

void RegistryBase::ReportDoubleClaims() {
    for (const std::string& claim : DoubleClaims()) {
        Log::Error("{0}", claim);
    }
}

}  // namespace engine
