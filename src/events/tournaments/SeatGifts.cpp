#include "events/tournaments/SeatGifts.h"

namespace events {

FIELDS(SeatGifts, rewards)

}  // namespace events
