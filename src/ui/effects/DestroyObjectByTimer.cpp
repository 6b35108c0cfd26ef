#include "ui/effects/DestroyObjectByTimer.h"

#include "core/util/InvokeHelper.h"
#include "engine/base/IfAlive.h"

namespace ui {

FIELDS(DestroyObjectByTimer)
METHODS(DestroyObjectByTimer, DestroyObject)

void DestroyObjectByTimer::DestroyObject(float time) {
    core::InvokeHelper::Invoke(IfAlive(&Object(), &engine::SceneObject::Destroy), time);
}

}  // namespace ui
