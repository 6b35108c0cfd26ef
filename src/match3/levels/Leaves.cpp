#include "match3/levels/Leaves.h"

#include "game/Purse.h"
#include "match3/board/Constants.h"

namespace match3 {

using game::Purse;

constexpr auto Currency = core::SoftCurrencyType::SeamlessAnimal;

bool Leaves::ArePaidFor(const game::PlayedLevel& level) {
    return level.type == core::Match3Type::EventWithOwnCurrency;
}

bool Leaves::AreEnough() {
    const Purse* purse = Purse::Instance();
    return purse && purse->HasCurrencyAmount(Constants::COST_OF_SEAMLESS_ANIMAL_LEVEL, Currency);
}

void Leaves::Pay() {
    if (Purse* purse = Purse::Instance()) {
        purse->TrySubstractCurrency(Constants::COST_OF_SEAMLESS_ANIMAL_LEVEL, Currency);
    }
}

}  // namespace match3
