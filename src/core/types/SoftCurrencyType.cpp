#include "core/types/SoftCurrencyType.h"

#include "engine/data/Fields.h"

namespace core {

NAMES(SoftCurrencyType, Stars, Coins, Materials, Food, Rating, RaccoonHelper, MonkeyHelper,
      HedgehogHelper, Hallowen, NewYear2017, VelmBirthday, Halloween2019, Event, EventHidden,
      SeamlessAnimal, DiceTickets)

}  // namespace core
