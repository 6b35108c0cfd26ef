#pragma once

#include "engine/canvas/Image.h"
#include "engine/canvas/Label.h"
#include "engine/scene/Routine.h"
#include "ui/widgets/UIProgress.h"

namespace events {

// A helper beside the board, with his plate. What he does when he eats or throws is told by the
// file: "OnCollectedTile pet.SetTrigger eat".
class TaskPanelHelperView : public engine::Component {
    REFLECTED(engine::Component)

    engine::Ref<ui::UIProgress> _progressBar;
    engine::Ref<engine::Image> _goal;                    // what he eats
    engine::Ref<engine::SceneObject> _chipBornPosition;  // his hands
    int _almostCollectedBoosterValue = 0;                // he gets ready
    float _boosterFlightDelay = 0.5f;                    // seconds until it leaves his hands

    engine::Event<> OnCollectedTile;
    engine::Event<> OnAlmostCollectedBooster;
    engine::Event<> OnCollectedBooster;  // he throws

    void SetGoal(int id);
    void SetGoalsCollectCount(int count, int need);

    void OnThrowBomb();
    bool IsAnimationInProgress() const { return throwing.IsRunning(); }
    engine::Vec3 GetBornChipPosition() const;

private:
    engine::Routine Throw();

    int _currentProgress = 0;
    engine::RoutineHandle throwing;
};

}  // namespace events
