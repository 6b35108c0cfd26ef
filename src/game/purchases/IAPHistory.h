#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "core/types/BaseData.h"
#include "game/products/RewardData.h"

namespace game {

// What the player has bought with money, and which offers they were shown. It lies in the save:
//
//     IAPHistory::Saved().IsDepositor()
class IAPHistory {
    REFLECTED()

    struct IAPHistoryItem {
        REFLECTED()
        std::string ProductKey;
        int PurchaseCount = 0;
        std::int64_t LastPurchaseUnixTime = 0;
        int OfferVersion = 0;   // the highest one
        std::string sceneName;  // in which it was first bought
    };
    struct IAPHistoryViewedOffer {
        REFLECTED()
        std::string Id;
        int OfferVersion = 0;
        std::int64_t FirstShowData = 0;
        int LimitedVersion = 0;  // in which it was last shown as often as it may be
    };

    // A purchase as it was given. The store knows it by its transaction.
    struct Paid {
        REFLECTED()
        std::string transaction;
        std::string product;  // its key here
        float price = 0;
        int version = 0;  // of the offer
        std::vector<RewardData> rewards;
        std::int64_t time = 0;
    };

    static IAPHistory& Saved();

    // --- writing

    // What a level cost its player is told apart: `levelPrice` is what was paid on its behalf.
    void AddNewPurchase(const std::string& productKey, float moneySpent, int offerVersion,
                        std::optional<float> levelPrice);

    // A new version of an offer is a new offer.
    void AddOfferView(const std::string& offerId, int version);
    void AddOfferViewAsLimited(const std::string& offerId, int version);
    void SetFirstShowData(const std::string& offerId);
    void FollowClock();  // which may have been put back: no offer was shown in the future

    // A purchase may come from the store again when the game ended before it could say thank you.
    void RememberTransaction(Paid purchase);
    bool KnowsTransaction(const std::string& id) const;

    // Two saves of one player, of which only one is played on: what was paid for in the other is
    // owed to it. Whoever pays it takes it from the list.
    void TakeOver(const IAPHistory& other);
    std::vector<Paid> TakeOwed();

    // --- reading

    bool IsDepositor() const { return !_itemsList.empty(); }
    int GetDaysWithoutPurchase() const;
    int GetDaysFromFirstLaunch() const;
    float GetAverageDepositValue() const;
    int GetTotalMoneySpentCeil() const;
    bool IsOfferProductPurchased(const std::string& historyKey, int offerVersion) const;
    bool IsPurchasedSince(const std::string& historyKey, std::int64_t time) const;
    int GetProductPurchasesCount(const std::string& productKey) const;

    std::int64_t GetFirstShowData(const std::string& offerId, int version) const;
    bool IsOfferViewed(const std::string& offerId, int version) const;
    bool IsOfferViewedAsLimited(const std::string& offerId, int version) const;

    const std::vector<IAPHistoryItem>& GetItems() const { return _itemsList; }
    const std::vector<IAPHistoryViewedOffer>& GetViewedOffers() const { return _viewedOffersList; }

    std::int64_t FirstLaunchUnixTime() const { return _firstLaunchUnixTime; }

    float TotalMoneySpent = 0;  // all money is in US dollars
    std::int64_t LastPurchaseUnixTime = 0;
    // Until the statistics of a level take them: purchases before it and in it, and their prices.
    int DepositsBeforeLevel = 0;
    int DepositsOnLvl = 0;
    float Gross = 0;
    float LastDepositValue = 0;
    float MaxDepositValue = 0;

    IAPHistory();

private:
    void Record(const std::string& productKey, int offerVersion);
    IAPHistoryViewedOffer* FindOffer(const std::string& id);
    const IAPHistoryViewedOffer* FindOffer(const std::string& id) const;

    std::vector<IAPHistoryItem> _itemsList;  // one for each product and scene
    std::vector<IAPHistoryViewedOffer> _viewedOffersList;
    std::int64_t _firstLaunchUnixTime;
    std::vector<Paid> paid;  // the latest
    std::vector<Paid> owed;
};

// The game works on it directly.
class IAPData : public core::BaseData {
    REFLECTED(core::BaseData)

    IAPHistory history;

    void Update() override {}
    void Apply() override;
};

}  // namespace game
