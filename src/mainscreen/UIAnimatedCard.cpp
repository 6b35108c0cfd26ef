#include "mainscreen/UIAnimatedCard.h"

namespace mainscreen {

FIELDS(UIAnimatedCard, uiProductRoot)

}  // namespace mainscreen
