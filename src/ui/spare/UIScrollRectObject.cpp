/*
 * Each step counts timeNow down and, once it is below zero, turns the page and starts the count
 * again. Then the base does its own step, and last come the objects and buttons, so that they fit
 * the page just reached. Tab changes and drags set stopScroll, after which the count runs on but
 * turns nothing.
 */
#include "ui/spare/UIScrollRectObject.h"

#include "engine/scene/Time.h"

namespace ui {

FIELDS(UIScrollRectObject, additionalObjects, withAutoScroll, timer, prevButton, nextButton)

void UIScrollRectObject::Init() {
    UIScrollRect::Init();
    ShowAdditionalObjects();
}

void UIScrollRectObject::NextTab() {
    stopScroll = true;
    UIScrollRect::NextTab();
}

void UIScrollRectObject::PreviousTab() {
    stopScroll = true;
    UIScrollRect::PreviousTab();
}

void UIScrollRectObject::WhenDragBegins(const engine::Pointer& pointer) {
    UIScrollRect::WhenDragBegins(pointer);
    stopScroll = true;
}

void UIScrollRectObject::OnTimerUpdate() {
    if (!stopScroll) {
        SetCurrent(current + 1);
    }
}

void UIScrollRectObject::WhenEnabled() {
    if (withAutoScroll && !stopScroll) {
        timeNow = timer;
    }
}

void UIScrollRectObject::WhenDisabled() {
    // With auto scroll the stop is lifted here, so that WhenEnabled begins a full count; without
    // it a stop lasts.
    stopScroll = stopScroll && !withAutoScroll;
}

void UIScrollRectObject::EachStep() {
    if (timeNow < 0) {
        OnTimerUpdate();
        timeNow = timer;
    } else {
        timeNow -= engine::Time::Delta();
    }
    UIScrollRect::EachStep();
    ShowAdditionalObjects();
    ShowButtons();
}

void UIScrollRectObject::ShowAdditionalObjects() {
    for (std::size_t i = 0; i < additionalObjects.size(); ++i) {
        if (additionalObjects[i]) {
            // With a single page none is seen, not even the first.
            additionalObjects[i]->SetActive(size > 1 && static_cast<int>(i) == current);
        }
    }
}

void UIScrollRectObject::ShowButtons() {
    if (prevButton && nextButton) {
        prevButton->SetActive(current > 0);
        nextButton->SetActive(current < size - 1);
    }
}

}  // namespace ui
