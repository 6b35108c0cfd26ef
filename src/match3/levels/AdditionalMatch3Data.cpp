/*
 * Gives Match3Type its names and lists the fields of a level line.
 */
#include "match3/levels/AdditionalMatch3Data.h"

namespace match3 {

NAMES(Match3Type, Default, Additional, Event, Training, Business, Test, EventWithOwnCurrency)
FIELDS(AdditionalMatch3Data, type, key, level, fails)

}  // namespace match3
