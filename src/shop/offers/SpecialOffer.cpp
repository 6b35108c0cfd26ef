#include "shop/offers/SpecialOffer.h"

#include "core/util/DateTimeUtils.h"
#include "core/util/Settings.h"
#include "engine/base/Format.h"
#include "game/LevelLines.h"
#include "game/purchases/IAPHistory.h"
#include "shop/offers/CombinedSpecialOffer.h"
#include "shop/offers/GameSpecialOffer.h"
#include "shop/offers/SpecialOfferSO.h"
#include "shop/offers/SpecialOffersController.h"
#include "shop/offers/StoreSpecialOffer.h"
#include "shop/purchases/IAPSettings.h"
#include "shop/purchases/IapController.h"

namespace shop {

using core::DateTimeUtils;
using engine::Json;
using game::IAPHistory;

// --- reading

static CurrencyType ReadCurrency(const Json& json) {
    return settings::CurrencyTypeExtensions::GetCurrencyType(json["type"].Text());
}

std::unique_ptr<SpecialOffer> SpecialOffer::CreateSpecialOfferByJSON(const Json& json) {
    std::unique_ptr<SpecialOffer> offer;
    switch (ReadCurrency(json)) {
        case CurrencyType::Group:
            offer = std::make_unique<CombinedSpecialOffer>();
            break;
        case CurrencyType::GameMoney:
            offer = std::make_unique<GameSpecialOffer>();
            break;
        case CurrencyType::RealMoney:
            if (json["segments"].GetItems().empty()) {
                offer = std::make_unique<StoreSpecialOffer>();
            } else {
                offer = std::make_unique<AdvancedStoreSpecialOffer>();
            }
            break;
    }
    offer->InitByJSON(json);
    return offer;
}

static int WholeOf(const Json& json, const char* name) {
    return static_cast<int>(json[name].Whole());
}

void SpecialOffer::InitByJSON(const Json& json) {
    id = json["id"].Text();
    Currency = ReadCurrency(json);
    pack = core::Settings::Get<IAPSettings>().GetProductsPack(
        IAPSettings::ReadRewards(json["rewards"]));
    AssetName = json["asset"].Text();
    location = ReadLocation(json["location"].Text());
    percent = WholeOf(json, "percent");
    MinLevel = WholeOf(json, "lvl");
    oneTime = json["purchase"].Text() == "one-time";
    DaysWithoutPurchase = WholeOf(json, "mdwp");
    DaysWithoutPurchaseFromLaunch = WholeOf(json, "dwpfl");
    OfferVersion = WholeOf(json, "reset");
    MinWastedMoney = WholeOf(json, "wastedMoney");
    MaxWastedMoney = WholeOf(json, "wastedMoneyTo");
    PurchasedOffer = json["purchasedOffer"].Text();
    priority = GetPriority(json);
    limit = WholeOf(json, "limit");
    Duration = WholeOf(json, "duration");
    EndTime = json["end"].Whole() / 1000;
    RecalculateExpired();
}

// Players of a segment may see it earlier or later than others.
int SpecialOffer::GetPriority(const Json& json) {
    int found = WholeOf(json, "priority");
    for (const Json& one : json["pSegments"].GetItems()) {
        const OfferSegment* segment =
            SpecialOffersController::Instance()->GetSegmentById(one["id"].Text());
        if (segment && segment->IsActive()) {
            found = WholeOf(one, "amount");
        }
    }
    return found;
}

// --- its time

// As long as nobody has seen it, it has all of its time, however long it has to wait.
void SpecialOffer::RecalculateExpired() {
    const std::int64_t now = DateTimeUtils::GetCurrentTime();
    if (Duration > 0) {
        const std::int64_t shown = IAPHistory::Saved().GetFirstShowData(id, OfferVersion);
        EndTime = (shown ? shown : now) + Duration;
    }
    expired = IsTimedOffer() && now >= EndTime;
}

bool SpecialOffer::CheckExpiredNow() {
    const bool wasExpired = expired;
    RecalculateExpired();
    return expired && !wasExpired;
}

int SpecialOffer::GetSecondsLeft() const {
    return static_cast<int>(EndTime - DateTimeUtils::GetCurrentTime());
}

// --- who may have it

bool SpecialOffer::IsAvailableOnLocation(SpecialOfferLocation where) {
    return Meet(location, where) && game::LevelLines::Instance()->GetMatch3Level() >= MinLevel &&
           CheckWastedMoney() && CheckDays() && CheckPurchasedOffer() && !expired &&
           CheckAssetConditions();
}

bool SpecialOffer::CheckWastedMoney() const {
    const int spent = IAPHistory::Saved().GetTotalMoneySpentCeil();
    return spent >= MinWastedMoney && (MaxWastedMoney < 1 || spent <= MaxWastedMoney);
}

bool SpecialOffer::CheckDays() const {
    const IAPHistory& history = IAPHistory::Saved();
    const int days = history.GetDaysWithoutPurchase();
    const bool isForNewcomers = DaysWithoutPurchaseFromLaunch > 0;
    return days >= DaysWithoutPurchase &&
           (!isForNewcomers || (!history.IsDepositor() && days >= DaysWithoutPurchaseFromLaunch));
}

bool SpecialOffer::CheckPurchasedOffer() const {
    return PurchasedOffer.empty() || IapController::Instance()->IsPurchased(PurchasedOffer);
}

bool SpecialOffer::CheckAssetConditions() const {
    const SpecialOfferSO* look = SpecialOfferSO::Find(AssetName);
    return look && look->AreConditionsMet();
}

std::string SpecialOffer::GetPercentText() const {
    return engine::Format("{0}%", percent);
}

}  // namespace shop
