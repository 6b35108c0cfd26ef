#pragma once

#include <memory>
#include <string>

#include "engine/base/Json.h"

namespace shop {

// A group of players, as the game server describes it. Offers are for one or more of them.
class OfferSegment {
public:
    enum class SpendPredictionType { All, Predicted, NotPredicted };

    virtual ~OfferSegment() = default;
    static std::unique_ptr<OfferSegment> CreateSegmentByJSON(const engine::Json& json);

    std::string Id;

    virtual bool IsDepositor() const = 0;
    virtual bool IsActive() const = 0;  // the player belongs to it

protected:
    virtual void InitByJSON(const engine::Json& json);
    bool CheckSpendPrediction() const;

private:
    SpendPredictionType _spendPredictionType = SpendPredictionType::All;
};

}  // namespace shop
