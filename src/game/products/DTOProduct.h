#pragma once

#include <string>

#include "analytics/AnalyticsConstants.h"

namespace game {

// The player received or spent something.
struct DTOProduct {
    int productId = 0;
    std::string productName;
    int product_action_id = 0;
    int movement_source_type_id = 0;
    std::string movement_source_id;
    int amount = 0;
    int priceCoins = 0;
    std::string offerId;
    bool isReward = false;
    std::string ads_placement;
    int product_balance = 0;  // after it
    std::string triggerId;
    std::string triggerSourceId;
    analytics::AnalyticsConstants::ProductMovementAction action =
        analytics::AnalyticsConstants::ProductMovementAction::Spend;

    // The player at this moment
    int levelId = MainLevel();
    int bundleVer = MajorBundleVersion();
    bool isDepositorClient = false;  // Awaits IAPHistory: whether it knows of a purchase.
    int userCost = WorthInCoins();   // with all boosters

    // In the level that is played. Whoever reports it adds what happened, and the balance.
    static DTOProduct InLevel(const analytics::AnalyticsConstants::Product& product, int amount);
    // For whatever it was. Whoever reports it adds where that was, and why.
    static DTOProduct CoinsSpent(int price);

private:
    static int MainLevel();
    static int MajorBundleVersion();
    static int WorthInCoins();
};

}  // namespace game
