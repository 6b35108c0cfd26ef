#include "events/parts/BuyIapEventPart.h"

#include <algorithm>

#include "core/util/EventManager.h"
#include "engine/base/Log.h"
#include "events/CompositeEventItem.h"
#include "events/spin/ISegmentedEventItem.h"
#include "game/purchases/IAPHistory.h"
#include "shop/purchases/IapController.h"
#include "social/teams/TeamsController.h"

namespace events {

using shop::IapController;
using shop::IAPProduct;
using shop::TXN_RESULT;

FIELDS(IapProductInfo, iapProductKey)
FIELDS(BuyIapEventPart, iapProductKey, buySourceTypeId, buySourceId)

void BuyIapEventPart::OnInit() {
    core::EventManager::AddHandler(this);
}

void BuyIapEventPart::OnDisable() {
    core::EventManager::RemoveHandler(this);
}

std::vector<IapProductInfo> BuyIapEventPart::Sold() const {
    auto* segmented = dynamic_cast<ISegmentedEventItem*>(EventItem.Get());
    const shop::Segment* segment = segmented ? segmented->GetSegment() : nullptr;
    return {{{buySourceTypeId, buySourceId}, segment ? segment->id : iapProductKey}};
}

IapProductInfo BuyIapEventPart::GetInfo(int number) const {
    const std::vector<IapProductInfo> sold = Sold();
    return sold.empty() ? IapProductInfo()
                        : sold[std::clamp<int>(number, 0, static_cast<int>(sold.size()) - 1)];
}

IAPProduct* BuyIapEventPart::GetIapProduct(int number) const {
    return IapController::FindOfferProduct(GetInfo(number).iapProductKey);
}

void BuyIapEventPart::BuyIapProduct(int number) {
    IAPProduct* product = GetIapProduct(number);
    if (!product) {
        return OnBuyIap(nullptr, TXN_RESULT::Error);
    }
    IapController::Instance()->SetSource(GetInfo(number), "");
    IapController::Instance()->BuyProductID(*product);
}

void BuyIapEventPart::ResultTransaction(IAPProduct* product, TXN_RESULT result, const std::string&,
                                        const std::string&, bool) {
    const std::vector<IapProductInfo> sold = Sold();
    if (!product || !std::ranges::count(sold, product->Key, &IapProductInfo::iapProductKey)) {
        return;
    }
    if (!EventItem->Ended()) {
        EventItem->UpdateEvent();
    }
    OnBuyIap(product, result);
}

// The event begins afresh each time that it runs, and so does what it sells.
std::int64_t BuyIapEventPart::SoldSince() const {
    return EventItem->StartDate();
}

bool BuyIapEventPart::IsBought(const IapProductInfo& info) const {
    return game::IAPHistory::Saved().IsPurchasedSince(info.iapProductKey, SoldSince());
}

bool BuyIapEventPart::IsSoldOut(int) const {
    return std::ranges::any_of(Sold(), [this](const auto& info) { return IsBought(info); });
}

// The gold key: with it comes something for the whole team, which hears of it.
class BuyIapGoldKeyEventPart : public BuyIapEventPart {
    REFLECTED(BuyIapEventPart)

    void ResultTransaction(IAPProduct* product, TXN_RESULT result, const std::string& purchaseName,
                           const std::string& paymentId, bool test) override {
        BuyIapEventPart::ResultTransaction(product, result, purchaseName, paymentId, test);
        const std::vector<IapProductInfo> sold = Sold();
        if (result == TXN_RESULT::Authorized && product &&
            std::ranges::count(sold, product->Key, &IapProductInfo::iapProductKey)) {
            social::TeamsController::Instance().SendGoldkeyPurchaseChatMessage(
                social::ChatMessageTypes::PURCHASE_GOLD_KEY_TYPE);
        }
    }
};

FIELDS(BuyIapGoldKeyEventPart)

// --- several products

// One of these can be had.
class BuySeveralIapEventPart : public BuyIapEventPart {
    REFLECTED(BuyIapEventPart)

    std::vector<IapProductInfo> iapProducts;

protected:
    std::vector<IapProductInfo> Sold() const override { return iapProducts; }
};

FIELDS(BuySeveralIapEventPart, iapProducts)

// Each of these can be had.
class MultiIapEventPart : public BuySeveralIapEventPart {
    REFLECTED(BuySeveralIapEventPart)

    bool IsSoldOut(int number) const override { return IsBought(GetInfo(number)); }
    void BuyIapProduct(int number) override {
        if (number < 0 || number >= std::ssize(iapProducts)) {
            engine::Log::Error("Invalid index for multi IAP part");
            return;
        }
        BuySeveralIapEventPart::BuyIapProduct(number);
    }
};

FIELDS(MultiIapEventPart)

}  // namespace events
