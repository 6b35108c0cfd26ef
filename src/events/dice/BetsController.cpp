#include "events/dice/BetsController.h"

#include <algorithm>
#include <utility>

namespace events {

std::optional<DiceBet> BetsController::GetActiveBetData() {
    const std::vector<DiceBet> bets = _betsModel();
    if (bets.empty()) {
        return std::nullopt;
    }
    if (std::exchange(currency, bets.front().currency) != bets.front().currency) {
        _activeBetIndex = 0;
    }
    _activeBetIndex = std::min(_activeBetIndex, static_cast<int>(bets.size()) - 1);
    return bets[_activeBetIndex];
}

bool BetsController::HasStampsForMore() const {
    const std::vector<DiceBet> bets = _betsModel();
    return bets.size() > 1 && bets.front().currency == core::SoftCurrencyType::DiceTickets;
}

bool BetsController::SetupNext() {
    const int count = static_cast<int>(_betsModel().size());
    const int next = _activeBetIndex + 1 < count ? _activeBetIndex + 1 : 0;
    return std::exchange(_activeBetIndex, next) != next;
}

}  // namespace events
