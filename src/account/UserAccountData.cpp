#include "account/UserAccountData.h"

#include "account/FacebookActions.h"
#include "game/achievements/GplayServices.h"
#include "sdk/account/KorvaneIdTracker.h"
#include "sdk/core/CoreSDK.h"

namespace account {

void UserAccountData::UpdateServicesData() {
    FBUserId = FacebookActions::GetUserId();
    FBToken = FacebookActions::GetAccessToken();
    GooglePlayId =
        game::GplayServices::Connected() ? game::GplayServices::Platform()->GetLocalUserId() : "";
    if (const sdk::AccountPtr& account = sdk::KorvaneIdTracker::CurrentAccount();
        account && sdk::CoreSDK::IsInitialized()) {
        KorvaneAccount = {account->InternalUserId(), account->IsRegistered()};
    }
}

}  // namespace account
