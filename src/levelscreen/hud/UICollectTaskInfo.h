#pragma once

#include <string>
#include <vector>

#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/canvas/Slider.h"
#include "engine/motion/TweenAnimation.h"

namespace levelscreen {

// One goal of a level: its picture and how much of it is left, in the HUD and in the windows around
// a level.
class UICollectTaskInfo : public engine::Component {
    REFLECTED(engine::Component)

    int Id = 0;  // of the goal
    int Need = 0;
    int Count = 0;
    engine::Ref<engine::Image> Icon;
    engine::Ref<engine::Image> CompleteIcon;  // the tick of a goal that is reached
    engine::Ref<engine::Label> TaskText;
    engine::Ref<engine::Label> Counter;
    engine::Ref<engine::Slider> Way;  // how near one great thing is, before it counts
    engine::Refs<engine::TweenAnimation> animations;  // when it comes nearer

    void SetIcon(int id);
    void SetData(int count);
    virtual void SetData(int count, int need);
    void SetData(const std::string& task, int count);
    void SetData(const std::string& task, int count, int need);
    void RefreshData();

    // In the world: where what is collected flies to.
    engine::Vec3 GetPos() const;

    void EachStep() override { ShowWay(); }

protected:
    bool CountsUp() const;

private:
    void ShowProgress();
    void ShowWay() const;

    bool _onlyCount = false;
};

// Always tells both numbers: "3/10".
class UIQuitCollectTaskInfo : public UICollectTaskInfo {
    REFLECTED(UICollectTaskInfo)

    std::string _format = "{0}/{1}";

    using UICollectTaskInfo::SetData;
    void SetData(int count, int need) override;
};

}  // namespace levelscreen
