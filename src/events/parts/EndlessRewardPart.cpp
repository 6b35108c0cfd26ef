/*
 * Keeps received gifts as a plain list of their numbers, which is also what is saved, so no length
 * is set for it.
 */
#include "events/parts/EndlessRewardPart.h"

#include <algorithm>
#include <numeric>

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

// A count of 3 leaves 0, 1, 2, whatever stood there before; a negative one empties the list.
void EndlessRewardPart::SetReceived(int count) {
    allSavedRewards.resize(std::max(count, 0));
    std::iota(allSavedRewards.begin(), allSavedRewards.end(), 0);
}

}  // namespace events
