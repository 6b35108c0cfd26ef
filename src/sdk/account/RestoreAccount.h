#pragma once

#include <string>

#include "sdk/account/KorvaneIdResult.h"
#include "sdk/requests/Promise.h"

namespace sdk {

class KorvaneIdService;

// Signs in with a token that another of the maker's games has given out.
Promise<KorvaneIdResult> RestoreAccountPromise(KorvaneIdService& service,
                                               const std::string& sharedToken);

}  // namespace sdk
