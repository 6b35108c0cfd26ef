#include "park/stalls/BusinessSettings.h"

namespace park {

FIELDS(BusinessSettings, questIDToUnlockBusiness, businessList)

}  // namespace park
