/*
 * Moves a row of pages sideways towards a target. Drags and page changes set delta, the distance
 * wanted to the left; EachStep lets a spring carry content to startPos.x - delta and fades the
 * dots to match. Init counts the shown pages and has to run again when that number changes, as
 * PutOn sees to. WhenStarted sets tabWidth before it, since SetCurrent multiplies by it.
 */
#include "ui/toolkit/UIScrollRect.h"

#include <algorithm>
#include <cmath>

#include "engine/canvas/Canvas.h"
#include "engine/motion/Spring.h"
#include "engine/scene/SceneObject.h"

namespace ui {

using engine::Pointer;
using engine::RectTransform;
using engine::SceneObject;
using engine::Vec2;

FIELDS(UIScrollRect, dampTimeDrag, dampTimeDrop, magnitudeForNext, pages, dots, content,
       movementType, emptyPage)
METHODS(UIScrollRect, SetCurrent, NextTab, PreviousTab)

void UIScrollRect::WhenStarted() {
    dampTime = dampTimeDrop;
    tabWidth = emptyPage->Size().x;
    startPos = content->AnchoredPosition();
    Init();
}

void UIScrollRect::Init() {
    size = static_cast<int>(
        std::ranges::count_if(Object().Children(), [this](auto& page) { return IsShown(*page); }));
    // After the count, since SetCurrent ignores pages beyond size.
    SetCurrent(0);
    for (std::size_t i = 0; i < dots.size(); ++i) {
        dots[i]->SetActive(size > 1 && static_cast<int>(i) < size);
    }
    isNew = true;
}

// Whatever the window around it does: pages are often filled before it opens.
bool UIScrollRect::IsShown(const SceneObject& below) const {
    for (const SceneObject* object = &below; object && object != &Object();
         object = object->Parent()) {
        if (!object->IsOn() || object->Gone()) {
            return false;
        }
    }
    return true;
}

// --- going to a page

void UIScrollRect::SetCurrent(int page) {
    if (page >= 0 && page < size) {
        current = page;
        delta = tabWidth * page;
    }
}

void UIScrollRect::SetCurrentImmediately(int page) {
    SetCurrent(page);
    content->SetAnchoredPosition({startPos.x - delta, content->AnchoredPosition().y});
}

void UIScrollRect::GoTo(int page, PageChange change) {
    if (change == PageChange::Immediate) {
        SetCurrentImmediately(page);
    } else {
        SetCurrent(page);
    }
}

void UIScrollRect::WhenDragBegins(const Pointer&) {
    dampTime = dampTimeDrag;
}

void UIScrollRect::WhenDragged(const Pointer& pointer) {
    // Divided by the canvas scale: a motion of 30 at scale 1.5 moves the row by 20.
    delta -= pointer.motion.x / Object().FindAbove<engine::Canvas>()->Root().ScaleFactor();
    if (movementType == engine::ScrollEnds::Clamped) {
        delta = std::clamp(delta, 0.f, tabWidth * std::max(size - 1, 0));
    }
}

void UIScrollRect::WhenDragEnds(const Pointer&) {
    dampTime = dampTimeDrop;
    int page = current;
    // With pages of 600, current 1 and magnitudeForNext 0.1, a release beyond 660 turns on and one
    // below 540 turns back.
    if (delta > (current + magnitudeForNext) * tabWidth && current < size - 1) {
        ++page;
    } else if (delta < (current - magnitudeForNext) * tabWidth && current > 0) {
        --page;
    }
    // Needed for an unchanged page too: it resets delta, so a short drag glides back.
    SetCurrent(page);
}

void UIScrollRect::EachStep() {
    constexpr float Nothing = 0.01f;
    Vec2 place = content->AnchoredPosition();
    float target = startPos.x - delta;
    // isNew forces one pass even at rest, so that the dots are set after Init.
    movement = isNew || place.x != target;
    if (!movement) {
        return;
    }
    isNew = false;
    // The spring is built anew in each step; velocity carries its speed over.
    engine::Spring<float> spring{place.x, velocity, dampTime};
    place.x = spring.Follow(target);
    velocity = spring.speed;
    // Both must be small: close to the target but fast, the row is only passing through. Setting
    // the exact value ends the movement.
    if (std::abs(place.x - target) < Nothing && std::abs(velocity) < 1) {
        place.x = target;
        velocity = 0;
    }
    content->SetAnchoredPosition(place);
    floatValue = (place.x - startPos.x) / tabWidth;
    for (std::size_t i = 0; i < dots.size(); ++i) {
        // At a floatValue of -1.25, dot 1 gets 0.75, dot 2 gets 0.25 and the others 0.
        dots[i]->SetValue(std::max(1 - std::abs(floatValue + static_cast<float>(i)), 0.f));
    }
}

// --- filling pages

void UIScrollRect::AddTab(RectTransform& item, int pageNumber) {
    // With 6 slots, only numbers 1 to 3 are accepted.
    bool isForItems = pageNumber >= 1 && pageNumber <= static_cast<int>(pages.size()) - 3;
    if (isForItems && !IsShown(pages[pageNumber]->Object())) {
        PutOn(pages[pageNumber]->Object(), item);
    }
}

void UIScrollRect::AddTab(RectTransform& item) {
    // Written as i + 2 because size() - 2 would wrap around with fewer than two slots.
    for (std::size_t i = 0; i + 2 < pages.size(); ++i) {
        SceneObject& page = pages[i]->Object();
        // IsShown looks at the page too, so one that is off counts as free whatever it holds.
        if (std::ranges::none_of(page.Children(),
                                 [this](auto& child) { return IsShown(*child); })) {
            return PutOn(page, item);
        }
    }
}

void UIScrollRect::PutOn(SceneObject& page, RectTransform& item) {
    item.Object().SetParent(&page);
    item.Object().SetScale({1, 1, 1});
    item.Object().SetPosition({});
    item.Object().SetActive(true);
    page.SetActive(true);
    // Once the page is on, so that it is counted; this also goes back to the first page.
    Init();
}

}  // namespace ui
