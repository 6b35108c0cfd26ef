#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "net/gameserver/BaseServerResponse.h"

namespace account {

// The answer to a sign of life.
class CheckResponse : public net::BaseServerResponse {
    REFLECTED(net::BaseServerResponse)

    struct PaymentsData {
        struct PaymentItem {
            REFLECTED()
            std::string product;
            std::string quantity;
        };

        REFLECTED()
        std::string status;
        std::string id;
        bool isNewPayment = false;
        int test = 0;
        std::vector<PaymentItem> items;
    };

    struct CheckData {
        REFLECTED()
        int requests = 0;  // from other players, waiting
        int gifts = 0;
        std::vector<PaymentsData> payments;  // through the social network
        std::int64_t ts = 0;                 // what time it is there, in milliseconds
    };

    CheckData data;
};

}  // namespace account
