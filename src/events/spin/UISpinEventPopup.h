#pragma once

#include "engine/motion/Curve.h"
#include "events/spin/SpinEventItem.h"
#include "events/windows/UISpecialEventPopup.h"
#include "game/products/RewardDisplaySettings.h"

namespace events {

// The window of a SpinEventItem. At rest the wheel has its first prize at the top, and the others
// follow clockwise. Once it has turned there is nothing more to do here: it closes by itself.
class UISpinEventPopup : public UISpecialEventPopup {
    REFLECTED(UISpecialEventPopup)

    engine::Refs<game::RewardDisplaySettings> rewardRoots;  // where the prizes lie
    engine::Ref<engine::SceneObject> _wheel;
    float _animDuration = 1;  // seconds for which it turns...
    int _minTurnovers = 3;    // ... at least so often
    int _maxTurnovers = 5;
    float _minRandomValue = 0;  // so many degrees beside the middle of a prize
    float _maxRandomValue = 0;
    engine::Curve _rotateAnimationCurve;
    engine::Curve _scaleAnimationCurve;
    engine::Vec3 _animationScale = {1, 1, 1};
    float _delayBeforeReward = 1;  // seconds to look at what was won
    engine::Ref<engine::Button> _buttonRotate;
    engine::Ref<engine::Label> _titleText;
    engine::Refs<engine::SceneObject> before;
    engine::Refs<engine::SceneObject> whileItTurns;
    engine::Refs<engine::SceneObject> afterwards;

    SpinEventItem* SpinEvent() const;

    void CheckTimeAndStartSpin();  // for who hasn't paid: his day may not have come yet
    void StartSpin();

    void OpenWindow() override;
    using UISpecialEventPopup::CloseWindow;
    void CloseWindow() override;  // not while it turns
    void EachStep() override;

private:
    void SetSettings();
    void SpawnReward();
    float AngleTo(int prize, int turnovers) const;
    engine::Routine RotateWheel(float angle);
    void ShowOnly(const engine::Refs<engine::SceneObject>& shown) const;
    int PrizeOnTop() const;

    engine::Ref<SpinEventItem::Segment> _currentSegment;  // whose prizes are shown
    engine::RoutineHandle turning;
    int heard = 0;  // the prize that clicked last
    bool _rotationIsAvailable = false;
    bool _availableClose = true;
};

}  // namespace events
