#include "game/purchases/IAPHistory.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "core/util/DateTimeUtils.h"
#include "core/util/SavedTime.h"
#include "core/util/Whereabouts.h"
#include "engine/base/Clock.h"
#include "engine/base/FindIn.h"
#include "engine/scene/World.h"
#include "game/save/SavePart.h"
#include "game/save/SaveUserData.h"
#include "game/save/TakenAlong.h"

namespace game {

using core::DateTimeUtils;

FIELDS(IAPHistory::IAPHistoryItem, ProductKey, PurchaseCount, LastPurchaseUnixTime, OfferVersion,
       sceneName)
FIELDS(IAPHistory::IAPHistoryViewedOffer, Id, OfferVersion, FirstShowData, LimitedVersion)
FIELDS(IAPHistory::Paid, transaction, product, price, version, rewards, time)
FIELDS(IAPHistory, _itemsList, _viewedOffersList, _firstLaunchUnixTime, TotalMoneySpent,
       LastPurchaseUnixTime, DepositsBeforeLevel, DepositsOnLvl, Gross, LastDepositValue,
       MaxDepositValue, paid, owed)
FIELDS(IAPData, FIELD_AS(history, "IAPHistory"))

static const SavePart<IAPData> iapData("iapData");

IAPHistory::IAPHistory() : _firstLaunchUnixTime(DateTimeUtils::GetCurrentTime()) {}

void IAPData::Apply() {
    history.FollowClock();
}

IAPHistory& IAPHistory::Saved() {
    return game::Saved<IAPData>().history;
}

// --- purchases

void IAPHistory::AddNewPurchase(const std::string& productKey, float moneySpent, int offerVersion,
                                std::optional<float> levelPrice) {
    Record(productKey, offerVersion);
    Gross += levelPrice.value_or(0);
    bool isInLevel = levelPrice && core::Whereabouts::IsInLevel();
    ++(isInLevel ? DepositsOnLvl : DepositsBeforeLevel);

    LastDepositValue = moneySpent;
    TotalMoneySpent += moneySpent;
    MaxDepositValue = std::max(MaxDepositValue, moneySpent);
}

void IAPHistory::Record(const std::string& productKey, int offerVersion) {
    const std::string& scene = engine::World::Current().ActiveScene().Name();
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

static constexpr std::size_t PaidKept = 100;

// A purchase that was never confirmed comes again for some days.
void IAPHistory::RememberTransaction(Paid purchase) {
    constexpr std::int64_t StoreGivesUp = 10 * engine::Clock::Day;
    const std::int64_t now = DateTimeUtils::GetCurrentTime();
    purchase.time = now;
    paid.push_back(std::move(purchase));
    while (paid.size() > PaidKept && paid.front().time < now - StoreGivesUp) {
        paid.erase(paid.begin());
    }
}

bool IAPHistory::KnowsTransaction(const std::string& id) const {
    return engine::FindIn(paid, id, &Paid::transaction) ||
           engine::FindIn(owed, id, &Paid::transaction);
}

// What is older than the list goes back has been forgotten here, not missed.
void IAPHistory::TakeOver(const IAPHistory& other) {
    const std::int64_t known = paid.size() < PaidKept ? 0 : paid.front().time;
    for (const auto* purchases : {&other.paid, &other.owed}) {
        for (const Paid& purchase : *purchases) {
            if (purchase.time > known && !KnowsTransaction(purchase.transaction)) {
                owed.push_back(purchase);
            }
        }
    }
}

std::vector<IAPHistory::Paid> IAPHistory::TakeOwed() {
    return std::exchange(owed, {});
}

static const TakenAlong purchases("purchases", [](SaveUserData& left, SaveUserData& next,
                                                  TakenAlong::Left) {
    next.Get<IAPData>().history.TakeOver(left.Get<IAPData>().history);
});

static int WholeDaysSince(std::int64_t time) {
    return static_cast<int>(std::max<std::int64_t>(0, DateTimeUtils::GetCurrentTime() - time) /
                            engine::Clock::Day);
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
    return engine::FindIn(_viewedOffersList, id, &IAPHistoryViewedOffer::Id);
}

const IAPHistory::IAPHistoryViewedOffer* IAPHistory::FindOffer(const std::string& id) const {
    return engine::FindIn(_viewedOffersList, id, &IAPHistoryViewedOffer::Id);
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

void IAPHistory::FollowClock() {
    for (IAPHistoryViewedOffer& offer : _viewedOffersList) {
        core::SavedTime::Since(offer.FirstShowData);
    }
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
