#include "ui/widgets/SpawnBox.h"

namespace ui {

FIELDS(SpawnBox, OnComplete)
METHODS(SpawnBox, OnCompleteAnimationEvent, OnDestroyAnimationEvent)

}  // namespace ui
