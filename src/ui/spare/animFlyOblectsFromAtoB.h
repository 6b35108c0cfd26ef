#pragma once

#include <vector>

#include "engine/motion/Animator.h"
#include "engine/scene/Routine.h"

namespace ui {

// Things that pop out at one place, scatter, and dive to another one by one: coins into a purse.
// Switching the object on is all it takes; it switches itself off when it is over.
class animFlyOblectsFromAtoB : public engine::Component {
    REFLECTED(engine::Component)

    float timeTurnOfAllAnim = 3;  // seconds until it is over
    float timeFly = 1.4f;         // of one thing, about
    float scaleFrom = 1;
    float scaleTo = 1.1f;
    engine::Refs<engine::SceneObject> flyingObjects;
    engine::Refs<engine::SceneObject> positionAandB;
    // Gets the triggers "ticket", at the first starts, and "coin", at each arrival.
    engine::Ref<engine::Animator> rootAnim;

    void EachStep() override { flyObjAnimation(); }
    void WhenDisabled() override { Reset(); }

private:
    void flyObjAnimation();
    engine::Routine StartOneByOne();
    engine::Routine EndInTime();
    void Fly(engine::SceneObject& item, engine::Vec3 spot);
    void Reset();
    void flyStart() { SetTrigger("ticket"); }
    void flyFinished() { SetTrigger("coin"); }
    void SetTrigger(const char* trigger);

    engine::Vec3 posA;
    engine::Vec3 posB;
    std::vector<engine::Vec3> randPos;  // to where each thing scatters
    bool plaingAnim = true;             // ready to play
};

}  // namespace ui
