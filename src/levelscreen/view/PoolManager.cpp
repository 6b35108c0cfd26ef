/*
 * Hands out effects by name and takes them back for another use. Pop takes the object that has
 * waited longest or, if none waits, clones the prototype; Push switches an object off and puts it
 * at the end of the row for its name. That name must therefore stay the one of its group.
 */
#include "levelscreen/view/PoolManager.h"

#include "engine/base/Log.h"
#include "engine/scene/World.h"
#include "levelscreen/view/AutoPushParticleEffect.h"
#include "levelscreen/view/Lightning.h"
#include "ui/anim/FlyAnimation.h"

namespace levelscreen {

using engine::SceneObject;

FIELDS(PoolManager, pooled)

const SceneObject* PoolManager::Prototype(std::string_view group) const {
    return pooled ? pooled->Root().Child(group) : nullptr;
}

SceneObject* PoolManager::Pop(std::string_view group, engine::Vec3 place, float angle) {
    const SceneObject* prototype = Prototype(group);
    if (!prototype) {
        engine::Log::Warning("there is no effect {0}", group);
        return nullptr;
    }
    auto& free = _poolList[std::string(group)];
    engine::Ref<SceneObject> item;
    if (free.empty()) {
        item = &engine::World::Current().Clone(*prototype, &Object());
        // Flights and bolts are not timed here: a bolt destroys itself after fading, and ShowFly
        // destroys its flyer. Other clones get the component that pushes them back.
        if (!item->Get<ui::FlyAnimation>() && !item->Get<Lightning>()) {
            item->GetOrAdd<AutoPushParticleEffect>();
        }
    } else {
        item = free.front();
        free.pop_front();
    }
    // The place and angles are set before the object is switched on, so whatever starts then finds
    // them right. The angle is added to that of the prototype, not to the last one, so a reused
    // object does not turn further each time.
    item->SetWorldPosition(place);
    item->SetAngles(prototype->Angles() + engine::Vec3(0, 0, angle));
    item->SetActive(true);
    return item;
}

void PoolManager::Push(SceneObject& item) {
    // A second Push would put the same object into the row twice, and two calls of Pop could then
    // hand it out at once.
    if (!item.IsOn()) {
        return;  // it came back already
    }
    if (Prototype(item.Name())) {
        item.SetActive(false);
        _poolList[item.Name()].emplace_back(&item);
    } else {
        item.Destroy();
    }
}

}  // namespace levelscreen
