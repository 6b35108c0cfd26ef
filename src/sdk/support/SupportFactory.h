#pragma once

#include <memory>
#include <string>

#include "sdk/desk/SupportOverlay.h"
#include "sdk/support/ISupportServer.h"

namespace sdk {

// Makes the parts of the support desk.
class ISupportFactory {
public:
    virtual ~ISupportFactory() = default;
    virtual std::unique_ptr<ISupportServer> CreateServer(const std::string& token) = 0;
    virtual std::unique_ptr<ISupportOverlayFactory> CreateOverlayFactory() = 0;
};

class SupportFactory : public ISupportFactory {
public:
    std::unique_ptr<ISupportServer> CreateServer(const std::string& token) override;
    std::unique_ptr<ISupportOverlayFactory> CreateOverlayFactory() override;
};

}  // namespace sdk
