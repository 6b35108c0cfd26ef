#pragma once

#include <memory>
#include <string>

#include "sdk/support/ISupportServer.h"

namespace sdk {

// Makes the parts of the support desk.
class ISupportFactory {
public:
    virtual ~ISupportFactory() = default;
    virtual std::unique_ptr<ISupportServer> CreateServer(const std::string& token) = 0;
    // Awaits SupportOverlayController: CreateOverlayFactory(), for its windows.
};

class SupportFactory : public ISupportFactory {
public:
    std::unique_ptr<ISupportServer> CreateServer(const std::string& token) override;
};

}  // namespace sdk
