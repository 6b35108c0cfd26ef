/*
 * Gives services a common way to the accounts server, where GetServiceType tells which one to
 * unlink.
 */
#include "sdk/logins/LoginServiceController.h"

#include "sdk/overlay/OverlayController.h"

namespace sdk {

ServerRequestPtr<engine::Json> LoginServiceController::UnlinkService(const std::string& id) {
    return Server().UnlinkService(id, GetServiceType());
}

const KorvaneIdServer& LoginServiceController::Server() const {
    return _overlay.idService.Server();
}

}  // namespace sdk
