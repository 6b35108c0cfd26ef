/*
 * Conditions that compare one fact about purchases, the store or advertising with the values set
 * in their fields. Those about deposits and days read the saved purchase history through
 * History(); the three on deposit size share one range check and supply just the number. No result
 * is kept, so an answer holds for the moment of asking.
 */
#include <algorithm>
#include <vector>

#include "core/graph/ConditionNode.h"
#include "core/types/ComparerType.h"
#include "game/ads/AdvertisementData.h"
#include "game/purchases/IAPHistory.h"
#include "game/save/SavePart.h"
#include "shop/purchases/IapController.h"
#include "shop/store/Store.h"
#include "story/graph/CompareType.h"

// What scenes and events ask about purchases with money. Amounts are those of the statistics.

namespace shop {

using core::ConditionNode;
using story::CompareType;
using story::CompareTypeUtility;

static const game::IAPHistory& History() {
    return game::IAPHistory::Saved();
}

class PurchaseConditionNode : public ConditionNode {
    REFLECTED(ConditionNode)

    std::string productKey;
    bool isPurchased = true;

    // Comparing with the flag lets one node ask either way: with isPurchased false it holds as
    // long as the product has not been bought.
    bool GetState() const override {
        return IapController::Instance()->IsPurchased(productKey) == isPurchased;
    }
};

// Whether the player has ever bought something.
class DepositorConditionNode : public ConditionNode {
    REFLECTED(ConditionNode)

    bool isDepositor = false;

    // Left at its default, the node holds for players who have bought nothing.
    bool GetState() const override { return History().IsDepositor() == isDepositor; }
};

// Holds between the two, but not at them.
class DepositCondition : public ConditionNode {
    REFLECTED(ConditionNode)

    float m_Min = 0;
    float m_Max = 0;

    // With 0 and 5, a value of 0 fails, 4.99 holds and 5 fails. Left at the defaults, or with
    // m_Min not below m_Max, the condition can't hold.
    bool GetState() const override { return m_Min < Value() && Value() < m_Max; }

protected:
    // Asked up to twice in one check, so it should be a plain read without side effects.
    virtual float Value() const = 0;
};

class AverageDepositCondition : public DepositCondition {
    REFLECTED(DepositCondition)

protected:
    float Value() const override { return History().GetAverageDepositValue(); }
};

class LastDepositCondition : public DepositCondition {
    REFLECTED(DepositCondition)

protected:
    float Value() const override { return History().LastDepositValue; }
};

class MaxDepositCondition : public DepositCondition {
    REFLECTED(DepositCondition)

protected:
    float Value() const override { return History().MaxDepositValue; }
};

// Days since the last purchase, or else since the first start.
class LastDepositTimeConditionNode : public ConditionNode {
    REFLECTED(ConditionNode)

    CompareType compareType = CompareType::Greater;
    int days = 0;

    // The days that have passed go in first and the setting second, so Greater with 7 begins to
    // hold on day 8.
    bool GetState() const override {
        return CompareTypeUtility::Compare(compareType, History().GetDaysWithoutPurchase(), days);
    }
};

class TotalDepositValueConditionNode : public ConditionNode {
    REFLECTED(ConditionNode)

    CompareType compareType = CompareType::Greater;
    int value = 0;

    // Same order as with the days: what was spent first, then the setting.
    bool GetState() const override {
        return CompareTypeUtility::Compare(compareType, History().GetTotalMoneySpentCeil(), value);
    }
};

class DaysFromRegistrationConditionNode : public ConditionNode {
    REFLECTED(ConditionNode)

    int daysFromRegistration = 0;
    core::ComparerType comparer = core::ComparerType::Equal;

    // Here the comparer stands between the two numbers, unlike in CompareTypeUtility. Left at the
    // defaults, the node holds while the count of days is 0.
    bool GetState() const override {
        return core::Compare(History().GetDaysFromFirstLaunch(), comparer, daysFromRegistration);
    }
};

// The shop that the game was bought in, and that it sells in.
class StoreConditionNode : public ConditionNode {
    REFLECTED(ConditionNode)

    enum class PaymentStoreEnum {
        // GetState finds just three of these: GooglePlay, AmazonAppStore and AppleAppStore. The
        // others may stand in a node's list but match nothing. The names are repeated in NAMES
        // below, and the two lists have to be changed together.
        NotSpecified,
        GooglePlay,
        AmazonAppStore,
        CloudMoolah,
        SamsungApps,
        XiaomiMiPay,
        MacAppStore,
        AppleAppStore,
        WinRT,
        TizenStore,
        FacebookStore,
        fake
    };

    std::vector<PaymentStoreEnum> availablePlatforms;

    bool GetState() const override {
        const std::string store = Store::Current().Name();
        // Whatever store is not one of the two named here counts as GooglePlay, an unknown name
        // included.
        const auto ours = store == "AmazonApps"      ? PaymentStoreEnum::AmazonAppStore
                          : store == "AppleAppStore" ? PaymentStoreEnum::AppleAppStore
                                                     : PaymentStoreEnum::GooglePlay;
        // An empty list holds nowhere. In the store "AmazonApps", a list of GooglePlay and
        // AppleAppStore gives false.
        return std::ranges::find(availablePlatforms, ours) != availablePlatforms.end();
    }
};

// Whether the advertisers take the player for one of the better ones.
class AdsUserStatusCondition : public ConditionNode {
    REFLECTED(ConditionNode)

    bool isGreat = false;

    bool GetState() const override { return game::Saved<game::AdvertisementData>().s == isGreat; }
};

// The three kinds of deposit condition list no fields of their own, since m_Min and m_Max belong
// to their base.
FIELDS(PurchaseConditionNode, productKey, isPurchased)
FIELDS(DepositorConditionNode, isDepositor)
FIELDS(DepositCondition, m_Min, m_Max)
FIELDS(AverageDepositCondition)
FIELDS(LastDepositCondition)
FIELDS(MaxDepositCondition)
FIELDS(LastDepositTimeConditionNode, compareType, days)
FIELDS(TotalDepositValueConditionNode, compareType, value)
FIELDS(DaysFromRegistrationConditionNode, daysFromRegistration, comparer)
NAMES(StoreConditionNode::PaymentStoreEnum, NotSpecified, GooglePlay, AmazonAppStore, CloudMoolah,
      SamsungApps, XiaomiMiPay, MacAppStore, AppleAppStore, WinRT, TizenStore, FacebookStore, fake)
FIELDS(StoreConditionNode, availablePlatforms)
FIELDS(AdsUserStatusCondition, isGreat)

}  // namespace shop
