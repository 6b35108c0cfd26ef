/*
 * Names the credential fields that are written and read as JSON.
 */
#include "sdk/logins/GameCenterCredentials.h"

namespace sdk {

FIELDS(GameCenterCredentials, displayName, teamPlayerSignature, playerSignatureDeprecated)

}  // namespace sdk
