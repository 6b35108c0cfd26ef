#pragma once

#include "sdk/logins/ILoginServiceController.h"

namespace sdk {

class KorvaneIdServer;
class OverlayController;

// What all services have in common: the windows that they are asked from.
class LoginServiceController : public ILoginServiceController {
public:
    explicit LoginServiceController(OverlayController& overlay) : _overlay(overlay) {}

    ServerRequestPtr<engine::Json> UnlinkService(const std::string& id) override;

protected:
    const KorvaneIdServer& Server() const;

    OverlayController& _overlay;
};

}  // namespace sdk
