#pragma once

#include <cstdint>
#include <optional>
#include <string>

namespace account {

// Where else the player is logged in at this moment.
class UserAccountData {
public:
    UserAccountData() { UpdateServicesData(); }

    void UpdateServicesData();

    // Another account of the maker, or one that has been registered since.
    bool IsChanged(const UserAccountData& other) const {
        return KorvaneAccount != other.KorvaneAccount;
    }

    struct MakerAccount {
        std::int64_t internalUserId = 0;
        bool isRegistered = false;
        bool operator==(const MakerAccount&) const = default;
    };

    std::string FBUserId;
    std::string FBToken;
    std::string GooglePlayId;
    std::string GameCenterId;
    std::optional<MakerAccount> KorvaneAccount;
};

}  // namespace account
