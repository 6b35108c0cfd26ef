#pragma once

#include "events/parts/BuyIapEventPart.h"

namespace events {

// Sells what makes a season worth more, for that season. The store may confirm a payment days
// later: when the season has paid out by then, it is good for the next one.
class BuySeasonIapEventPart : public BuyIapEventPart {
    REFLECTED(BuyIapEventPart)

    void CloseSeason() const;  // what was paid for until now has had its worth

    void EndEvent() override;

protected:
    std::int64_t SoldSince() const override;

private:
    std::string Key() const;
};

}  // namespace events
