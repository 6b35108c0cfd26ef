#pragma once

#include "engine/base/Event.h"
#include "sdk/account/Account.h"

namespace sdk {

// The maker's account, as the game last heard of it.
struct KorvaneIdTracker {
    static const AccountPtr& CurrentAccount();  // null: nobody yet
    static void UpdateUserId(AccountPtr account);

    // Who also wants to know whose phone this is. There is an account then.
    static inline engine::Event<> Changed;
};

}  // namespace sdk
