#pragma once

#include <functional>
#include <optional>
#include <vector>

#include "core/types/SoftCurrencyType.h"

namespace events {

// A roll at one of the stakes, and what it costs.
struct DiceBet {
    int multiplier = 1;
    core::SoftCurrencyType currency = core::SoftCurrencyType::DiceTickets;
    int price = 0;

    bool operator==(const DiceBet&) const = default;
};

// The stakes that the player can pay, and which of them he has chosen. Whoever can't pay his any
// more has the next lower one, from that moment on. Where he pays with something else he begins
// with the lowest: nobody who was generous with stamps is so with coins by mistake.
class BetsController {
public:
    using Model = std::function<std::vector<DiceBet>()>;  // the affordable ones, the lowest first

    explicit BetsController(Model betsModel) : _betsModel(std::move(betsModel)) {}

    std::optional<DiceBet> GetActiveBetData();  // none: he can't pay any
    bool SetupNext();                           // from the highest to the lowest; false: no other
    bool HasStampsForMore() const;              // than the lowest

private:
    Model _betsModel;
    int _activeBetIndex = 0;
    core::SoftCurrencyType currency = core::SoftCurrencyType::DiceTickets;
};

}  // namespace events
