#pragma once

#include <functional>
#include <string>

#include "engine/base/Json.h"

namespace shop {

// The social network's page, with the game inside. A build for it derives its own from this.
class FacebookCanvas {
public:
    struct PayAnswer {
        bool cancelled = false;
        std::string error;       // empty: there was none
        std::string payment_id;  // it may come later
    };

    virtual ~FacebookCanvas() = default;

    // Opens the network's own dialog, which sells what the page at `product` describes.
    virtual void Pay(const std::string& product,
                     std::function<void(const PayAnswer&)> answered) = 0;
    virtual void LogPurchase(float price, const std::string& currency,
                             const engine::Json& parameters) = 0;
    virtual void LogAppEvent(const std::string& name, const engine::Json& parameters) = 0;
};

}  // namespace shop
