#include "game/products/HiddenCurrencySource.h"

#include "game/Purse.h"
#include "game/save/ProgressData.h"
#include "game/save/SavePart.h"

namespace game {

FIELDS(HiddenCurrencySource)

void HiddenCurrencySource::DoAction(int count) {
    if (!Purse::Instance()->HasCurrency(CurrencyType())) {
        Saved<ProgressData>().SetHiddenCurrency(0, CurrencyType());
    }
    CurrencySource::DoAction(count);
}

}  // namespace game
