#include "shop/offers/OfferSegment.h"

#include <algorithm>
#include <limits>

#include "game/purchases/IAPHistory.h"
#include "game/settings/RemoteConfig.h"

namespace shop {

using engine::Json;
using game::IAPHistory;

void OfferSegment::InitByJSON(const Json& json) {
    Id = json["id"].Text();
    _spendPredictionType = static_cast<SpendPredictionType>(json["spendPrediction"].Whole());
}

bool OfferSegment::CheckSpendPrediction() const {
    const auto* remote = game::RemoteConfig::Instance();
    const bool predicted = remote && remote->GetBool(game::RemoteConfig::SPEND_PREDICTION);
    return _spendPredictionType == SpendPredictionType::Predicted      ? predicted
           : _spendPredictionType == SpendPredictionType::NotPredicted ? !predicted
                                                                       : true;
}

// From one value to another; none when both are 0.
template <class T>
class Bounds {
public:
    Bounds() = default;
    Bounds(const Json& json, const std::string& name)
        : min(Within(json[name + "min"].Real())), max(Within(json[name + "max"].Real())) {}

    bool HaveAll() const { return min == 0 && max == 0; }
    bool Have(T value) const { return HaveAll() || (min <= value && value <= max); }
    bool HaveBelow(T value) const { return HaveAll() || (min <= value && value < max); }

    T min = 0;
    T max = 0;

private:
    static T Within(double value) {
        using Limits = std::numeric_limits<T>;
        return static_cast<T>(std::clamp<double>(value, Limits::lowest(), Limits::max()));
    }
};

// Who has paid. "ldtmin" and "ldtmax" are the days since then, "ldv" how much it was, "mdv" how
// much at most, "avch" on average, "tdv" in all.
class DepositorSegment : public OfferSegment {
public:
    bool IsDepositor() const override { return true; }

    bool IsActive() const override {
        constexpr float Smallest = 0.99f;  // old saves don't know how much it was
        auto paid = [](float value) { return value == 0 ? Smallest : value; };
        const IAPHistory& history = IAPHistory::Saved();
        return history.IsDepositor() && lastDepositTime.Have(history.GetDaysWithoutPurchase()) &&
               lastDepositValue.HaveBelow(paid(history.LastDepositValue)) &&
               maxDepositValue.HaveBelow(paid(history.MaxDepositValue)) &&
               averageCheck.Have(history.GetAverageDepositValue()) && CheckSpendPrediction() &&
               totalDepositValue.HaveBelow(history.TotalMoneySpent);
    }

protected:
    void InitByJSON(const Json& json) override {
        OfferSegment::InitByJSON(json);
        lastDepositTime = {json, "ldt"};
        lastDepositValue = {json, "ldv"};
        maxDepositValue = {json, "mdv"};
        averageCheck = {json, "avch"};
        totalDepositValue = {json, "tdv"};
    }

private:
    Bounds<int> lastDepositTime;
    Bounds<float> lastDepositValue, maxDepositValue, averageCheck, totalDepositValue;
};

// Who hasn't, by the days since they began.
class NonDepositorSegment : public OfferSegment {
public:
    bool IsDepositor() const override { return false; }

    bool IsActive() const override {
        const IAPHistory& history = IAPHistory::Saved();
        const int days = history.GetDaysWithoutPurchase();
        return !history.IsDepositor() && regTime.min <= days && days <= regTime.max &&
               CheckSpendPrediction();
    }

protected:
    void InitByJSON(const Json& json) override {
        OfferSegment::InitByJSON(json);
        regTime = {json, "reg"};
    }

private:
    Bounds<int> regTime;
};

std::unique_ptr<OfferSegment> OfferSegment::CreateSegmentByJSON(const Json& json) {
    std::unique_ptr<OfferSegment> segment;
    if (json["isDepositor"].Bool()) {
        segment = std::make_unique<DepositorSegment>();
    } else {
        segment = std::make_unique<NonDepositorSegment>();
    }
    segment->InitByJSON(json);
    return segment;
}

}  // namespace shop
