#pragma once

#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/motion/Animator.h"
#include "engine/scene/Routine.h"
#include "events/hotel/DogsHotel2EventPart.h"
#include "events/windows/UIGiftPictures.h"

namespace events {

// A goal in the window: ahead, under way, open, or taken.
class DogsHotel2RewardItemView : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<UIGiftPictures> _mainImage;  // what it brings
    engine::Ref<engine::Image> art;          // what has become of it; seen once it is open
    engine::Ref<engine::SceneObject> _lockedStatus;
    engine::Ref<engine::SceneObject> _unlockedStatus;
    engine::Ref<engine::SceneObject> _boughtStatus;
    engine::Ref<engine::SceneObject> underWay;  // moves while its time runs
    engine::Ref<engine::Label> timeText;
    engine::Ref<engine::Animator> _lockAnimator;
    std::string _unlockProperty = "break";
    float disableLockBackTime = 1.3f;  // seconds until it is open

    void InitRewardsUI(DogsHotel2RewardData& goal);
    enum class State { Ahead, UnderWay, Taken };
    void UpdateElement(State state);
    void ShowTime(std::int64_t seconds);
    engine::Routine Open();

private:
    void ShowOpen(bool open);
};

}  // namespace events
