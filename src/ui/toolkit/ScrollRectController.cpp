#include "ui/toolkit/ScrollRectController.h"

#include <stdexcept>
#include <utility>

#include "engine/base/Log.h"
#include "engine/canvas/LayoutGroup.h"
#include "engine/motion/Ease.h"
#include "engine/scene/Routines.h"
#include "engine/scene/Time.h"

namespace ui {

using engine::RectTransform;
using engine::Routine;
using engine::Time;
using engine::Vec2;

FIELDS(ScrollRectController, _scrollRect, _scrollPixelsPerSecond, OnScrollComplete)
METHODS(ScrollRectController, ForceSetStartScrollPos, SetHorizontalNormalizedPos, UpdateScroll)

void ScrollRectController::WhenCreated() {
    if (!_scrollRect) {
        _scrollRect = Object().Get<engine::ScrollView>();
    }
}

// Whoever was switched off in between has lost the routine that waited.
void ScrollRectController::WhenEnabled() {
    if (!layoutUpdated) {
        WaitForLayoutUpdate();
    }
}

// --- requests

void ScrollRectController::Scroll(ScrollParameters parameters) {
    if (parameters.SnapTo != SnapType::Center) {
        throw std::out_of_range("a scroll view can only bring its elements to the middle");
    }
    if (isScrolling) {
        FinishScrolling();
    }
    scroll.Stop();  // whoever was told may have begun one
    _parameters = std::move(parameters);
    isScrolling = true;
    engine::RoutineHandle started = RunScroll().Start();
    if (started.IsRunning()) {  // or it is over, and its end may have begun another
        scroll = started;
    }
}

void ScrollRectController::Scroll(int index, Action onComplete) {
    Scroll({.TargetIndex = index, .OnComplete = std::move(onComplete)});
}

void ScrollRectController::InstantScroll(int index, Action onComplete) {
    Scroll({.TargetIndex = index, .Instant = true, .OnComplete = std::move(onComplete)});
}

void ScrollRectController::InstantScroll(Vec2 normalizedPosition) {
    _scrollRect->SetPosition(normalizedPosition);
    FinishScrolling();
}

void ScrollRectController::ForceStop() {
    if (isScrolling) {
        FinishScrolling();
    }
    engine::Routines::Current().StopAllOf(*this);
}

void ScrollRectController::FinishScrolling() {
    scroll.Stop();
    easedScrollProgress = 0;
    isScrolling = false;
    totalScrollAxisDistance = {};
    if (Action onComplete = std::exchange(_parameters.OnComplete, nullptr)) {
        onComplete();
    }
    OnScrollComplete();
}

// Begins anew whenever the content has changed on the way.
Routine ScrollRectController::RunScroll() {
    while (true) {
        while (!layoutUpdated) {
            co_await engine::NextStep();
        }
        const engine::SceneObject& content = _scrollRect->content->Object();
        Vec2 from = _scrollRect->Position();
        Vec2 target = GetNormalizedCenterPositionForTarget(
            *content.Children().at(_parameters.TargetIndex)->Rect());
        totalScrollAxisDistance = (from - target) * content.Rect()->Size();
        float totalTime = totalScrollAxisDistance.Length() / _scrollPixelsPerSecond;
        if (_parameters.Instant || totalTime < Time::StepSeconds) {
            InstantScroll(target);
            co_return;
        }
        for (float time = 0; layoutUpdated; time += Time::Delta()) {
            if (time > totalTime) {
                InstantScroll(target);
                co_return;
            }
            scrollTimeLeft = totalTime - time;
            scrollProgress = time / totalTime;
            easedScrollProgress = Evaluate(engine::Ease::InOutCubic, scrollProgress);
            _scrollRect->SetPosition(Mix(from, target, easedScrollProgress));
            co_await engine::NextStep();
        }
    }
}

void ScrollRectController::CenterOnItem(const RectTransform* target) {
    if (!target) {
        return engine::Log::Info("Target == null");
    }
    _scrollRect->SetPosition(GetNormalizedCenterPositionForTarget(*target));
}

// --- the content

void ScrollRectController::WaitForLayoutUpdate() {
    WaitForLayoutUpdate([since = Time::Step()] { return Time::Step() == since; }, nullptr);
}

void ScrollRectController::WaitForLayoutUpdate(std::function<bool()> isChanging, Action onUpdated) {
    layoutUpdated = false;
    layoutWait.Stop();
    layoutWait = WaitWhile(std::move(isChanging), [this, onUpdated] {
                     layoutUpdated = true;
                     if (onUpdated) {
                         onUpdated();
                     }
                 }).Start();
}

Routine ScrollRectController::WaitWhile(std::function<bool()> condition, Action action) {
    while (condition()) {
        co_await engine::NextStep();
    }
    action();
}

void ScrollRectController::ForceSetStartScrollPos() {
    start.Stop();
    start = GoToStart().Start();
}

Routine ScrollRectController::GoToStart() {
    co_await engine::EndOfStep();
    _scrollRect->content->Object().SetActive(true);
    co_await engine::EndOfStep();
    SetHorizontalNormalizedPos();
}

void ScrollRectController::UpdateScroll() {
    engine::LayoutGroup::LayOut(_scrollRect->content->Object());
}

}  // namespace ui
