#pragma once

#include <memory>
#include <string>
#include <vector>

#include "sdk/account/AccountAnswers.h"

namespace sdk {

// Who the player is, as the file on the device keeps it.
struct InternalAccount {
    REFLECTED()
    std::int64_t id = 0;
    std::int64_t internalUserId = 0;  // two accounts with the same one are the same player
    std::string token;
    bool isRegistered = false;  // else a guest
    std::string email;
    std::vector<UserApplicationData> applications;
    std::vector<UserServiceData> links;
    int createTimestamp = 0;
    int loginTimestamp = 0;
    std::string mediaSource;
    std::string mediaCampaign;
    std::uint32_t averageSessionTime = 0;  // seconds
    int cacheVersion = 0;                  // of a guest: 0
    bool followsSignOut = false;  // a guest who begins anew; any other goes on with what is there
};

// The player's account, as the rest of the game sees it.
class Account {
public:
    Account(std::shared_ptr<InternalAccount> record, bool isCached)
        : internalAccount(std::move(record)), IsCached(isCached) {}

    std::int64_t Id() const { return internalAccount->id; }
    std::int64_t InternalUserId() const { return internalAccount->internalUserId; }
    const std::string& Token() const { return internalAccount->token; }
    bool IsRegistered() const { return internalAccount->isRegistered; }

    bool IsServiceLinked(const std::string& serviceType, const std::string& internalId) const;
    bool IsAnyAccountLinked(const std::string& serviceType) const;
    void AddSerice(const UserServiceData& link);  // in place of the one that it replaces
    void RemoveService(const std::string& id, const std::string& serviceType);

    std::shared_ptr<InternalAccount> internalAccount;
    bool IsCached;  // it was read from the device's file, not from an answer of the server
};

using AccountPtr = std::shared_ptr<Account>;

}  // namespace sdk
