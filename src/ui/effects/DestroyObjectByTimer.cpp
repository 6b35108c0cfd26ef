#include "ui/effects/DestroyObjectByTimer.h"

#include "core/util/InvokeHelper.h"

namespace ui {

FIELDS(DestroyObjectByTimer)
METHODS(DestroyObjectByTimer, DestroyObject)

void DestroyObjectByTimer::DestroyObject(float time) {
    auto destroy = [object = engine::Ref(&Object())] {
        if (object) {
            object->Destroy();
        }
    };
    core::InvokeHelper::Invoke(destroy, time);
}

}  // namespace ui
