/*
 * Hides all objects, then shows a random one; this happens on enabling if autoStart is set, or on
 * call.
 */
#include "ui/spare/RandomObject.h"

#include "engine/base/Random.h"

namespace ui {

FIELDS(RandomObject, autoStart, objects)
METHODS(RandomObject, SetRandom, HideAll)

void RandomObject::SetRandom() {
    // Must come first, or it would hide the picked object again.
    HideAll();
    engine::Random::Decoration().Pick(objects)->SetActive(true);
}

void RandomObject::HideAll() {
    for (engine::SceneObject* object : objects) {
        object->SetActive(false);
    }
}

void RandomObject::WhenEnabled() {
    if (autoStart) {
        SetRandom();
    }
}

}  // namespace ui
