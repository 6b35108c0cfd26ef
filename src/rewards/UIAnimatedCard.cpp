#include "rewards/UIAnimatedCard.h"

namespace rewards {

FIELDS(UIAnimatedCard, uiProductRoot)

}  // namespace rewards
