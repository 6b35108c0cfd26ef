#pragma once

#include "events/cards/ChasingLuckPart.h"

namespace events {

// Tells statistics how the card game goes. What is won there the products themselves report.
class ChasingLuckAnalyticsPart : public EventPart {
    REFLECTED(EventPart)

    std::string triggerSourceId = "chasing_luck";
    std::string cactusRewardId = "Сactus";  // statistics know it with the Cyrillic letter
    std::string noneRewardId = "None";

    void OnInit() override {}
    void SendProgressAnalytics(const std::string& action, int roundId,
                               const ChasingLuckCardElement* card) const;
    void SendPayment(const settings::PricePack& price, const std::string& triggerId) const;
};

}  // namespace events
