#pragma once

#include <map>
#include <memory>
#include <string>

namespace statistics {

// Who finds out which advertisement has brought a player: the kit of another company. A build for
// phones sets Make before the game starts; that of this machine is tools/social/LocalKits.cpp.
class AttributionKit {
public:
    static inline std::unique_ptr<AttributionKit> (*Make)() = nullptr;

    virtual ~AttributionKit() = default;

    virtual void Initialize(const std::string& developerKey, const std::string& appId) = 0;
    virtual void Start() = 0;
    virtual void SetCustomerUserId(const std::string& id) = 0;

    using Parameters = std::map<std::string, std::string>;
    virtual void SendEvent(const std::string& name, const Parameters& parameters) = 0;

    // It has an event of its own for that.
    struct Purchase {
        std::string contentId;
        std::string contentType;  // what it was bought for
        std::string revenue;      // "0.99"
        std::string currency;     // "USD"
        std::string orderId;
        std::string quantity;  // of coins
    };
    virtual void SendPurchase(const Purchase& purchase) = 0;
};

}  // namespace statistics
