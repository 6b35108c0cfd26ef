#include "ui/anim/UIAnimatedCard.h"

namespace ui {

FIELDS(UIAnimatedCard, uiProductRoot)

}  // namespace ui
