#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/graph/ConditionNode.h"
#include "engine/data/DataAsset.h"

namespace shop {

// A group of players, as a file of the game describes it. What it is good for say those who derive
// from it. (Offers have groups of their own, which the game server describes.)
class Segment : public engine::DataAsset {
    REFLECTED(engine::DataAsset)

    std::string id;
    std::vector<std::unique_ptr<core::ConditionNode>> conditions;  // all of them

    bool IsActive() const;  // the player belongs to it
};

// ... for whom the bank lists some things last.
class PayerBankSegment : public Segment {
    REFLECTED(Segment)
    std::vector<int> pricesToBeRemoved;  // the coins that these give
};

}  // namespace shop
