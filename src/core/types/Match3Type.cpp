#include "core/types/Match3Type.h"

#include "engine/data/Fields.h"

namespace core {

NAMES(Match3Type, Default, Additional, Event, Training, Business, Test, EventWithOwnCurrency)

}  // namespace core
