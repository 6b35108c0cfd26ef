#include "account/UserAccountData.h"

namespace account {

void UserAccountData::UpdateServicesData() {
    // Awaits FacebookActions: when the player is logged in there, FBUserId and FBToken of the
    // access token.
    // Awaits SocialServicesPlatform: when it is authenticated, GooglePlayId = its local user id.
    // Awaits KorvaneIdTracker: when CoreSDK is initialised, KorvaneAccount = what its
    // currentAccount says now.
}

}  // namespace account
