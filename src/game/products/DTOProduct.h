#pragma once

#include <string>

#include "analytics/AnalyticsConstants.h"

namespace game {

// What happened to it. Spent and Used take something away; what is Restored belongs to the park.
enum class Moved { Spent, Used, Bought, CameBack, Won, Given, Restored };

// The player received or spent something. Statistics hear of it in one sentence: what, how much of
// it and how much there is now; where; why; and what happened.
//
//     DTOProduct::Of(AnalyticsConstants::GetProductByCurrency(type), 5, purse.GetCurrency(type))
//         .At(AnalyticsConstants::GS_MOVEMENT_SOURCE_TYPE_LOCATION, "Location")
//         .For("unlock_area", "location")
//         .Report(Moved::Given);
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
    bool isDepositorClient = HasEverPaid();
    int userCost = WorthInCoins();  // with all boosters

    static DTOProduct Of(const analytics::AnalyticsConstants::Product& product, int amount,
                         int balance);
    static DTOProduct Coins(int price);  // that were paid

    DTOProduct& At(int sourceType, std::string sourceId);
    DTOProduct& InLevel();  // the one that is played, and for it
    DTOProduct& For(std::string trigger, std::string triggerSource);
    DTOProduct& Costing(int coins);
    void Report(Moved how);
    void Report() const;  // as it is

private:
    static int MainLevel();
    static int MajorBundleVersion();
    static int WorthInCoins();
    static bool HasEverPaid();
};

}  // namespace game
