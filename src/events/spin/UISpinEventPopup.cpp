#include "events/spin/UISpinEventPopup.h"

#include <cmath>
#include <utility>

#include "account/ReliableTimeUtility.h"
#include "engine/motion/Tween.h"
#include "engine/sound/Mixer.h"
#include "engine/sound/SoundLibrary.h"
#include "events/EventController.h"
#include "events/windows/UIGiftPictures.h"
#include "ui/toolkit/IfThere.h"

namespace events {

FIELDS(UISpinEventPopup, rewardRoots, _wheel, _animDuration, _minTurnovers, _maxTurnovers,
       _minRandomValue, _maxRandomValue, _rotateAnimationCurve, _scaleAnimationCurve,
       _animationScale, _delayBeforeReward, _buttonRotate, _titleText, before, whileItTurns,
       afterwards)
METHODS(UISpinEventPopup, CheckTimeAndStartSpin, StartSpin)

SpinEventItem* UISpinEventPopup::SpinEvent() const {
    return dynamic_cast<SpinEventItem*>(Item());
}

// --- what it shows

void UISpinEventPopup::OpenWindow() {
    UISpecialEventPopup::OpenWindow();
    if (SpinEvent()) {
        SetSettings();
        SpawnReward();
    }
}

void UISpinEventPopup::CloseWindow() {
    if (_availableClose) {
        UISpecialEventPopup::CloseWindow();
    }
}

void UISpinEventPopup::SetSettings() {
    turning.Stop();
    heard = 0;
    _wheel->SetAngles({});
    ShowOnly(before);
    _rotationIsAvailable = _availableClose = true;
    if (_buttonRotate) {
        _buttonRotate->interactable = true;
    }
    const SpinEventItem::Segment* segment = SpinEvent()->GetCurrentSegment();
    if (segment && !segment->text.key.empty()) {
        ui::SetTextIfThere(_titleText, segment->text.ToString());
    }
}

void UISpinEventPopup::SpawnReward() {
    SpinEventItem::Segment* segment = SpinEvent()->GetCurrentSegment();
    if (!segment || _currentSegment == segment) {
        return;
    }
    _currentSegment = segment;
    auto& prizes = segment->productsPack.ChildPacks();
    for (std::size_t i = 0; i < rewardRoots.size() && i < prizes.size(); ++i) {
        if (!rewardRoots[i]->isShowIcon) {
            rewardRoots[i]->Object().Get<UIGiftPictures>()->ShowPack(prizes[i]);
        }
    }
}

// --- a turn

void UISpinEventPopup::CheckTimeAndStartSpin() {
    if (account::ReliableTimeUtility::CheckWithWarning()) {
        StartSpin();
    }
}

// At rest the first prize is on top.
float UISpinEventPopup::AngleTo(int prize, int turnovers) const {
    const float part = static_cast<float>(prize) / static_cast<float>(rewardRoots.size());
    return (part + static_cast<float>(turnovers)) * 360;
}

void UISpinEventPopup::StartSpin() {
    if (!_rotationIsAvailable || !SpinEvent()->CanSpin()) {
        return;
    }
    _rotationIsAvailable = _availableClose = false;
    if (_buttonRotate) {
        _buttonRotate->interactable = false;
    }
    const int prize = SpinEvent()->Spin();
    engine::Random& chance = engine::Random::Decoration();
    const float beside = chance.Range(_minRandomValue, _maxRandomValue);
    const int turnovers = chance.Range(_minTurnovers, _maxTurnovers + 1);
    turning = RotateWheel(beside + AngleTo(prize, turnovers)).Start();
}

engine::Routine UISpinEventPopup::RotateWheel(float angle) {
    ShowOnly(whileItTurns);
    Say(".Line");
    engine::Tween::Scale(_wheel, _animationScale, _animDuration).SetEase(_scaleAnimationCurve);
    co_await engine::Tween::TurnBy(_wheel, {0, 0, angle}, _animDuration)
        .SetEase(_rotateAnimationCurve);
    _availableClose = true;
    Say(".Win");
    ShowOnly(afterwards);
    EventController::Instance()->UpdateEvents();
    co_await engine::Seconds(_delayBeforeReward);
    ClosePopupAccepted();
}

void UISpinEventPopup::ShowOnly(const engine::Refs<engine::SceneObject>& shown) const {
    for (const auto& stage : {before, whileItTurns, afterwards}) {
        ui::SetActiveIfThere(stage, false);
    }
    ui::SetActiveIfThere(shown, true);
}

// The prizes stay upright, and click as they pass the pointer.
void UISpinEventPopup::EachStep() {
    UISpecialEventPopup::EachStep();
    for (const auto& root : rewardRoots) {
        root->Object().SetAngles(-_wheel->Angles());
    }
    if (std::exchange(heard, PrizeOnTop()) != heard) {
        engine::Mixer::Play(engine::SoundLibrary::Find("shared:wheel"));
    }
}

int UISpinEventPopup::PrizeOnTop() const {
    const auto prizes = static_cast<float>(rewardRoots.size());
    return static_cast<int>(std::lround(_wheel->Angles().z / 360 * prizes));
}

}  // namespace events
