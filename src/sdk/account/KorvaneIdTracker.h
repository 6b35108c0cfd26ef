#pragma once

#include "sdk/account/Account.h"

namespace sdk {

// The maker's account, as the game last heard of it.
struct KorvaneIdTracker {
    static const AccountPtr& CurrentAccount();  // null: nobody yet
    static void UpdateUserId(AccountPtr account);
};

}  // namespace sdk
