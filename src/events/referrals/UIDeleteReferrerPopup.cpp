#include "events/referrals/UIDeleteReferrerPopup.h"

namespace events {

FIELDS(UIDeleteReferrerPopup, mainTextElement)

}  // namespace events
