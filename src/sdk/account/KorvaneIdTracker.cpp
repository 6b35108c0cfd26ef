#include "sdk/account/KorvaneIdTracker.h"

#include "engine/base/BeginAnew.h"

namespace sdk {

static AccountPtr& LastAccount() {
    static AccountPtr last;
    return last;
}

static const engine::BeginAnew accountOfGame([] { LastAccount() = nullptr; });

const AccountPtr& KorvaneIdTracker::CurrentAccount() {
    return LastAccount();
}

void KorvaneIdTracker::UpdateUserId(AccountPtr account) {
    LastAccount() = std::move(account);
    if (LastAccount()) {
        Changed();
    }
}

}  // namespace sdk
