#pragma once

#include <optional>
#include <string>

#include "core/types/BoosterType.h"

namespace match3 {

class Slot;

void UseBooster(core::BoosterType type, Slot* target);

constexpr int BoostersInAPack = 3;  // as they are sold for coins

// One price for them all: the usual one, or what was agreed. False when the player hasn't so many
// coins.
bool TryBuy3Boosters(core::BoosterType type, int count, const std::string& sourceId = "boosters",
                     std::optional<int> agreedPrice = {});

}  // namespace match3
