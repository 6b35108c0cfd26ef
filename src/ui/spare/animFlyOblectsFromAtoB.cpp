/*
 * Sends objects from one place to another by way of random spots near the start. The first step
 * after enabling starts two routines: one launches the objects in turn, the other switches the
 * whole object off after a fixed time. That disabling leads to Reset, which makes the next flight
 * possible.
 */
#include "ui/spare/animFlyOblectsFromAtoB.h"

#include "engine/base/Random.h"
#include "engine/motion/Sequence.h"

namespace ui {

using engine::Ease;
using engine::Random;
using engine::Ref;
using engine::Routine;
using engine::SceneObject;
using engine::Sequence;
using engine::Tween;
using engine::Vec3;

FIELDS(animFlyOblectsFromAtoB, timeTurnOfAllAnim, timeFly, scaleFrom, scaleTo, flyingObjects,
       positionAandB, rootAnim)

void animFlyOblectsFromAtoB::flyObjAnimation() {
    if (!plaingAnim) {
        return;
    }
    // This is called each step; without the flag a new flight would begin every time.
    plaingAnim = false;
    posA = positionAandB.at(0)->WorldPosition();
    posB = positionAandB.at(1)->WorldPosition();
    // For places 10 apart this is 2, so each spot lies at most 2 from the start along either axis.
    float reach = Distance(posA, posB) / 5;
    randPos.clear();
    for (Ref<SceneObject>& item : flyingObjects) {
        float right = Random::Flights().Range(-reach, reach);
        float up = Random::Flights().Range(-reach, reach);
        randPos.push_back({posA.x + right, posA.y + up});
        item->SetWorldPosition(posA);
    }
    StartOneByOne().Start();
    EndInTime().Start();
}

Routine animFlyOblectsFromAtoB::StartOneByOne() {
    constexpr std::size_t Tickets = 4;
    for (std::size_t i = 0; i < flyingObjects.size(); ++i) {
        // With timeFly 1.4 and 7 objects, each wait is at most 0.4 seconds, and all together at
        // most 2.8.
        co_await engine::Seconds(Random::Flights().Range(0.f, 2 * timeFly / flyingObjects.size()));
        if (i < Tickets) {
            flyStart();
        }
        Fly(*flyingObjects[i], randPos[i]);
    }
}

void animFlyOblectsFromAtoB::Fly(SceneObject& item, Vec3 spot) {
    item.SetActive(true);
    // With timeFly 1.2, going out, resting and diving take 0.4 seconds each and shrinking 0.2, so
    // 1.4 in all.
    float outTime = timeFly / 3;
    float diveTime = (timeFly - outTime) / 2;
    float large = scaleFrom + 0.3f;
    Sequence()
        .Append(Tween::Scale(item, large, outTime))
        .Join(Tween::MoveInWorld(item, spot, outTime).SetEase(Ease::Linear))
        .Append(Tween::Scale(item, large, outTime))  // rests there
        .Append(Tween::MoveInWorld(item, posB, diveTime).SetEase(Ease::InSine))
        .Join(Tween::Scale(item, scaleTo, diveTime))
        .Append(Tween::Scale(item, 0, outTime / 2))
        .Call(this, &animFlyOblectsFromAtoB::flyFinished);
}

Routine animFlyOblectsFromAtoB::EndInTime() {
    // Counts from the start of the flight, so it must cover all the waits and the last object's
    // flight, or that one is cut short.
    co_await engine::Seconds(timeTurnOfAllAnim);
    Object().SetActive(false);
}

// Also when somebody else switches it off in the middle.
void animFlyOblectsFromAtoB::Reset() {
    for (Ref<SceneObject>& item : flyingObjects) {
        if (item) {
            item->SetActive(false);
            item->SetWorldPosition(posA);
            item->SetScale({scaleFrom, scaleFrom, scaleFrom});
        }
    }
    plaingAnim = true;
}

void animFlyOblectsFromAtoB::SetTrigger(const char* trigger) {
    if (rootAnim) {
        rootAnim->SetTrigger(trigger);
    }
}

}  // namespace ui
