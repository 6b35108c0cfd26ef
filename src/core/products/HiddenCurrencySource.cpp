/*
 * Makes sure that the currency exists before the base class adds to it.
 */
#include "core/products/HiddenCurrencySource.h"

#include "core/game/GameController.h"

namespace core {

FIELDS(HiddenCurrencySource)

void HiddenCurrencySource::DoAction(int count) {
    GameController& game = *GameController::Instance();
    // Only a missing currency is set to 0; otherwise each gift would wipe out the earlier ones.
    if (!game.HasCurrency(CurrencyType())) {
        game.GetProgress().SetHiddenCurrency(0, CurrencyType());
    }
    CurrencySource::DoAction(count);
}

}  // namespace core
