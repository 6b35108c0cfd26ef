#include "levelscreen/view/Quake.h"

#include "engine/draw/Camera.h"
#include "engine/motion/Tween.h"

namespace levelscreen {

FIELDS(Quake, strength, seconds)

void Quake::WhenEnabled() {
    static engine::Tween last;
    last.Complete();  // or the camera would begin where that one has shaken it to
    last = engine::Tween::Shake(engine::Camera::Main(), {strength, strength}, seconds, 25);
}

}  // namespace levelscreen
