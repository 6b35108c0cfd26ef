#include "game/products/HiddenCurrencySource.h"

#include "game/GameController.h"

namespace game {

FIELDS(HiddenCurrencySource)

void HiddenCurrencySource::DoAction(int count) {
    GameController& game = *GameController::Instance();
    if (!game.HasCurrency(CurrencyType())) {
        game.GetProgress().SetHiddenCurrency(0, CurrencyType());
    }
    CurrencySource::DoAction(count);
}

}  // namespace game
