#include "account/UserAccountData.h"

#include "account/FacebookActions.h"
#include "sdk/account/KorvaneIdTracker.h"
#include "sdk/core/CoreSDK.h"

namespace account {

void UserAccountData::UpdateServicesData() {
    FBUserId = FacebookActions::GetUserId();
    FBToken = FacebookActions::GetAccessToken();
    // Awaits SocialServicesPlatform: when it is authenticated, GooglePlayId = its local user id.
    if (const sdk::AccountPtr& account = sdk::KorvaneIdTracker::CurrentAccount();
        account && sdk::CoreSDK::IsInitialized()) {
        KorvaneAccount = {account->InternalUserId(), account->IsRegistered()};
    }
}

}  // namespace account
