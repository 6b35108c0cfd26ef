#include "events/parts/EndlessRewardPart.h"

#include <algorithm>

namespace events {

FIELDS(EndlessRewardPart)

void EndlessRewardPart::ReceivedReward(int index) {
    if (!IsReceived(index)) {
        allSavedRewards.push_back(index);
    }
    CheckForDisablePart();
    OnReceivedReward(index);
}

bool EndlessRewardPart::IsReceived(int index) const {
    return std::ranges::count(allSavedRewards, index) > 0;
}

}  // namespace events
