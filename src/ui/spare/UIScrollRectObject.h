#pragma once

#include "ui/toolkit/UIScrollRect.h"

namespace ui {

// A pager that goes on by itself until somebody touches it.
class UIScrollRectObject : public UIScrollRect {
    REFLECTED(UIScrollRect)

    engine::Refs<engine::SceneObject> additionalObjects;  // one is seen with each page
    bool withAutoScroll = false;  // it begins anew each time it is switched on
    float timer = 0;              // seconds a page
    engine::Ref<engine::SceneObject> prevButton;
    engine::Ref<engine::SceneObject> nextButton;

    void Init() override;
    void NextTab() override;
    void PreviousTab() override;
    virtual void OnTimerUpdate();

    void WhenEnabled() override;
    void WhenDisabled() override;
    void EachStep() override;
    void WhenDragBegins(const engine::Pointer& pointer) override;

private:
    void ShowAdditionalObjects();
    void ShowButtons();

    float timeNow = 0;  // to the next page
    bool stopScroll = false;
};

}  // namespace ui
