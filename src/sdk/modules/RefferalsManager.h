#pragma once

#include <functional>
#include <string>

#include "sdk/modules/CoreServer.h"

namespace sdk {

// Who has invited whom. The server counts the levels that an invited player wins.
struct RefferalsManager {
    using Found = std::function<void(const std::string& id)>;  // empty: nobody

    // What the store of a phone knows of who sent the player here. A build for one sets it.
    static inline std::function<void(Found)> GetInstallReferrer;

    // `referrer` hears who has invited the player, once they are logged in: nobody, unless they are
    // new. Called again for the same player, it does nothing.
    static void Init(const std::string& userId, Found referrer);

    static void MakeMyselfReferralTo(const std::string& id, CoreServer::Callback callback);
    static void CountWonLevel(int level);
    // What others see of the player: SaveUser(&User::name, "Mila").
    static void SaveUser(std::string User::* what, const std::string& value);

    // All whom the player has invited. An answer serves for a minute.
    static void ReferralList(CoreServer::Callback callback);
    static void RemoveReferral(const std::string& id, CoreServer::Callback callback);
    static void TakeReferral(const std::string& id, int score, CoreServer::Callback callback);
};

}  // namespace sdk
