#pragma once

#include <string>

#include "sdk/account/KorvaneIdResult.h"
#include "sdk/requests/Promise.h"

namespace sdk {

class KorvaneIdService;

// Signs in with a token that the game holds already. When nobody has that service, a window asks
// for an address to go with it.
Promise<KorvaneIdResult> FastFacebookAuthPromise(KorvaneIdService& service,
                                                 const std::string& facebookToken);

}  // namespace sdk
