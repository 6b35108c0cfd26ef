#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "net/gameserver/BaseServerResponse.h"
#include "net/gameserver/JSONUtilityData.h"

namespace account {

// What the game server has to know of a purchase to look at it.
struct DepositDTO : net::JSONUtilityData {
    REFLECTED()
    std::string platform;
    std::string receipt;
    int gold = 0;  // the coins in it
    std::string iso;
    float amount = 0;             // the price, in that currency
    std::int64_t clientTime = 0;  // in milliseconds
};

// Success and SuccessTest: the store confirms it. Failed: it doesn't. Error: nobody could say.
enum class ValidationResult { Success, Failed, Error, SuccessTest };

class ValidationResponse : public net::BaseServerResponse {
    REFLECTED(net::BaseServerResponse)

    struct ValidationData {
        // All that the player has paid, as those who track it know.
        struct DepositDTO {
            REFLECTED()
            std::int64_t d = 0;
            std::string i;
            std::string ii;
            int g = 0;
            std::string c;
            float v = 0;
        };

        REFLECTED()
        std::string id;
        bool test = false;
        std::vector<DepositDTO> deposits;
    };

    ValidationData data;
    bool hasData = false;

    void Read(const engine::Json& reply) { hasData = reply["data"].IsObject(); }
    ValidationResult Result() const;
};

}  // namespace account
