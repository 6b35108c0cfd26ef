#include "game/purchases/IAPHistory.h"

#include <algorithm>
#include <cmath>

#include "core/types/GameConstants.h"
#include "core/util/DateTimeUtils.h"
#include "engine/base/FindIn.h"
#include "engine/scene/World.h"
#include "game/save/SavePart.h"

namespace game {

using core::DateTimeUtils;

FIELDS(IAPHistory::IAPHistoryItem, ProductKey, PurchaseCount, LastPurchaseUnixTime, OfferVersion,
       sceneName)
FIELDS(IAPHistory::IAPHistoryViewedOffer, OfferId, OfferVersion, FirstShowData, LimitedVersion)
FIELDS(IAPHistory, _itemsList, _viewedOffersList, _firstLaunchUnixTime, TotalMoneySpent,
       LastPurchaseUnixTime, DepositsBeforeLevel, DepositsOnLvl, Gross, LastDepositValue,
       MaxDepositValue, grantedTransactions)
FIELDS(IAPData, FIELD_AS(history, "IAPHistory"))

static const SavePart<IAPData> iapData("iapData");

IAPHistory::IAPHistory() : _firstLaunchUnixTime(DateTimeUtils::GetCurrentTime()) {}

IAPHistory& IAPHistory::Saved() {
    return game::Saved<IAPData>().history;
}

// --- purchases

static const std::string& SceneName() {
    return engine::World::Current().ActiveScene().Name();
}

void IAPHistory::AddNewPurchase(const std::string& productKey, float moneySpent, int offerVersion,
                                std::optional<float> levelPrice) {
    Record(productKey, offerVersion);
    Gross += levelPrice.value_or(0);
    bool isInLevel = levelPrice && SceneName() == core::GameConstants::MATCH3_SCENE;
    ++(isInLevel ? DepositsOnLvl : DepositsBeforeLevel);

    LastDepositValue = moneySpent;
    TotalMoneySpent += moneySpent;
    MaxDepositValue = std::max(MaxDepositValue, moneySpent);
}

void IAPHistory::Record(const std::string& productKey, int offerVersion) {
    const std::string& scene = SceneName();
    const std::int64_t now = DateTimeUtils::GetCurrentTime();
    LastPurchaseUnixTime = std::max(LastPurchaseUnixTime, now);
    for (IAPHistoryItem& item : _itemsList) {
        if (item.ProductKey == productKey && item.sceneName == scene) {
            ++item.PurchaseCount;
            item.LastPurchaseUnixTime = std::max(item.LastPurchaseUnixTime, now);
            item.OfferVersion = std::max(item.OfferVersion, offerVersion);
            return;
        }
    }
    _itemsList.push_back({productKey, 1, now, offerVersion, scene});
}

void IAPHistory::RememberTransaction(const std::string& id) {
    constexpr std::size_t Kept = 100;  // the store gives up long before
    if (id.empty()) {
        return;
    }
    grantedTransactions.push_back(id);
    if (grantedTransactions.size() > Kept) {
        grantedTransactions.erase(grantedTransactions.begin());
    }
}

bool IAPHistory::KnowsTransaction(const std::string& id) const {
    return std::ranges::find(grantedTransactions, id) != grantedTransactions.end();
}

void IAPHistory::SetFirstLaunchUnixTime(std::int64_t time) {
    if (time > 0) {
        _firstLaunchUnixTime = time;
    }
}

static int WholeDaysSince(std::int64_t time) {
    constexpr std::int64_t Day = 24 * 60 * 60;
    return static_cast<int>(std::max<std::int64_t>(0, DateTimeUtils::GetCurrentTime() - time) /
                            Day);
}

int IAPHistory::GetDaysWithoutPurchase() const {
    return WholeDaysSince(std::max(LastPurchaseUnixTime, _firstLaunchUnixTime));
}

int IAPHistory::GetDaysFromFirstLaunch() const {
    return WholeDaysSince(_firstLaunchUnixTime);
}

float IAPHistory::GetAverageDepositValue() const {
    int purchases = 0;
    for (const IAPHistoryItem& item : _itemsList) {
        purchases += item.PurchaseCount;
    }
    return purchases > 0 ? TotalMoneySpent / static_cast<float>(purchases) : 0;
}

int IAPHistory::GetTotalMoneySpentCeil() const {
    return static_cast<int>(std::ceil(TotalMoneySpent));
}

bool IAPHistory::IsOfferProductPurchased(const std::string& historyKey, int offerVersion) const {
    return std::ranges::any_of(_itemsList, [&](const IAPHistoryItem& item) {
        return item.ProductKey == historyKey && item.OfferVersion >= offerVersion;
    });
}

bool IAPHistory::IsPurchasedSince(const std::string& historyKey, std::int64_t time) const {
    return std::ranges::any_of(_itemsList, [&](const IAPHistoryItem& item) {
        return item.ProductKey == historyKey && item.LastPurchaseUnixTime >= time;
    });
}

int IAPHistory::GetProductPurchasesCount(const std::string& productKey) const {
    const auto* item = engine::FindIn(_itemsList, productKey, &IAPHistoryItem::ProductKey);
    return item ? item->PurchaseCount : 0;
}

// --- offers

IAPHistory::IAPHistoryViewedOffer* IAPHistory::FindOffer(const std::string& id) {
    return engine::FindIn(_viewedOffersList, id, &IAPHistoryViewedOffer::OfferId);
}

const IAPHistory::IAPHistoryViewedOffer* IAPHistory::FindOffer(const std::string& id) const {
    return engine::FindIn(_viewedOffersList, id, &IAPHistoryViewedOffer::OfferId);
}

void IAPHistory::AddOfferView(const std::string& offerId, int version) {
    const std::int64_t now = DateTimeUtils::GetCurrentTime();
    IAPHistoryViewedOffer* offer = FindOffer(offerId);
    if (!offer) {
        _viewedOffersList.push_back({offerId, version, now, 0});
    } else if (offer->OfferVersion < version) {
        offer->OfferVersion = version;
        offer->FirstShowData = now;  // else an offer that lasts a day would be over at once
    }
}

void IAPHistory::AddOfferViewAsLimited(const std::string& offerId, int version) {
    AddOfferView(offerId, version);
    IAPHistoryViewedOffer& offer = *FindOffer(offerId);
    offer.LimitedVersion = std::max(offer.LimitedVersion, version);
}

void IAPHistory::SetFirstShowData(const std::string& offerId) {
    if (IAPHistoryViewedOffer* offer = FindOffer(offerId)) {
        offer->FirstShowData = DateTimeUtils::GetCurrentTime();
    }
}

std::int64_t IAPHistory::GetFirstShowData(const std::string& offerId, int version) const {
    const IAPHistoryViewedOffer* offer = FindOffer(offerId);
    return offer && offer->OfferVersion >= version ? offer->FirstShowData : 0;
}

bool IAPHistory::IsOfferViewed(const std::string& offerId, int version) const {
    const IAPHistoryViewedOffer* offer = FindOffer(offerId);
    return offer && offer->OfferVersion >= version;
}

bool IAPHistory::IsOfferViewedAsLimited(const std::string& offerId, int version) const {
    const IAPHistoryViewedOffer* offer = FindOffer(offerId);
    return offer && offer->LimitedVersion >= version;
}

}  // namespace game
