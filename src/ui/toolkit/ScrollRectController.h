#pragma once

#include "engine/base/Event.h"
#include "engine/canvas/ScrollView.h"
#include "engine/scene/Routine.h"
#include "ui/toolkit/ScrollParameters.h"

namespace ui {

// Brings an element of a scroll view to the middle of what is seen, always at the same speed:
//
//     ranks: ScrollView, size 600 800
//       + ScrollRectController _scrollPixelsPerSecond 2000
//
// While the content isn't laid out, requests wait for that.
class ScrollRectController : public engine::Component {
    REFLECTED(engine::Component)
    using Action = std::function<void()>;

    engine::Ref<engine::ScrollView> _scrollRect;  // that on the same object unless told
    float _scrollPixelsPerSecond = 300;

    engine::Event<> OnScrollComplete;

    // One that is still under way is completed first, where it is.
    void Scroll(ScrollParameters parameters);
    void Scroll(int index, Action onComplete = nullptr);
    void InstantScroll(int index, Action onComplete = nullptr);
    void InstantScroll(engine::Vec2 normalizedPosition);
    void ForceStop();

    // How far the scroll has come: in time, as it looks, and the whole way in the content's units.
    bool IsScrolling() const { return isScrolling; }
    float ScrollTimeLeft() const { return scrollTimeLeft; }
    float ScrollProgress() const { return scrollProgress; }
    float EasedScrollProgress() const { return easedScrollProgress; }
    engine::Vec2 TotalScrollAxisDistance() const { return totalScrollAxisDistance; }

    // Without an animation, and nobody is told.
    void CenterOnItem(const engine::RectTransform* target);
    engine::Vec2 GetNormalizedCenterPositionForTarget(const engine::RectTransform& target) const {
        return _scrollRect->PositionOf(target);
    }

    // The content changes: nothing is scrolled before the next step, or while `isChanging` says so.
    void WaitForLayoutUpdate();
    void WaitForLayoutUpdate(std::function<bool()> isChanging, Action onUpdated);
    bool LayoutUpdated() const { return layoutUpdated; }

    // Shows the content at its right end.
    void ForceSetStartScrollPos();
    void SetHorizontalNormalizedPos() { _scrollRect->SetPosition(engine::Axis::Horizontal, 1); }
    // Lays the content out now.
    void UpdateScroll();

    void WhenCreated() override;
    void WhenEnabled() override;

private:
    engine::Routine RunScroll();
    engine::Routine WaitWhile(std::function<bool()> condition, Action action);
    engine::Routine GoToStart();
    void FinishScrolling();

    ScrollParameters _parameters;
    bool isScrolling = false;
    bool layoutUpdated = false;
    float scrollTimeLeft = 0;
    float scrollProgress = 0;
    float easedScrollProgress = 0;
    engine::Vec2 totalScrollAxisDistance;
    engine::RoutineHandle scroll;
    engine::RoutineHandle layoutWait;
    engine::RoutineHandle start;
};

}  // namespace ui
