#include "sdk/support/Support.h"

#include "engine/base/BeginAnew.h"
#include "sdk/account/KorvaneId.h"

namespace sdk {

static std::unique_ptr<SupportService>& TheService() {
    static std::unique_ptr<SupportService> service;
    return service;
}

static const engine::BeginAnew serviceOfSupport([] { TheService() = nullptr; });

SupportService& Support::Service() {
    if (!TheService()) {
        TheService() = std::make_unique<SupportService>(KorvaneId::Service(),
                                                        std::make_unique<SupportFactory>());
    }
    return *TheService();
}

void Support::OverrideService(std::unique_ptr<SupportService> service) {
    TheService() = std::move(service);
}

}  // namespace sdk
