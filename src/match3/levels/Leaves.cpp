#include "match3/levels/Leaves.h"

#include "game/Purse.h"
#include "game/save/ProgressData.h"
#include "game/save/SavePart.h"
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

// At the game's start they are in the save, but aren't counted before their event is there.
static void CountThem() {
    auto& progress = game::Saved<game::ProgressData>();
    if (!progress.HasCurrency(Currency) && progress.HasRawCurrency(Currency)) {
        progress.SetHiddenCurrency(0, Currency);
    }
}

void Leaves::Pay() {
    if (Purse* purse = Purse::Instance()) {
        CountThem();
        purse->TrySubstractCurrency(Constants::COST_OF_SEAMLESS_ANIMAL_LEVEL, Currency);
    }
}

}  // namespace match3
