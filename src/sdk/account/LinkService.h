#pragma once

#include <string>

#include "sdk/account/KorvaneIdResult.h"
#include "sdk/requests/Promise.h"

namespace sdk {

class KorvaneIdService;

// Adds a way to sign in to the player's account, with a token that the game holds already. A guest
// becomes whoever has that service; nobody has it: it fails.
Promise<KorvaneIdResult> LinkFacebookPromise(KorvaneIdService& service,
                                             const std::string& facebookToken);
Promise<KorvaneIdResult> LinkGooglePlayPromise(KorvaneIdService& service,
                                               const std::string& authCode);

}  // namespace sdk
