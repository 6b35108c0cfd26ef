#pragma once

#include <vector>

#include "engine/canvas/ScrollView.h"
#include "ui/toolkit/UIScrollRectPageDot.h"

namespace ui {

enum class PageChange { Gliding, Immediate };

// Pages side by side, one of which is seen. A drag of any length turns to the next one at most. The
// component lies on the row of pages; those that are off don't count:
//
//     view: ClipArea, size 600 400
//       row: UIScrollRect, content row, emptyPage first, dots dot-1 dot-2, fill
//         first: Card, at left, size 600 400
//         second: Card, at left 600, size 600 400
class UIScrollRect : public engine::Component, public engine::TakesDrag {
    REFLECTED(engine::Component)

    float dampTimeDrag = 0.1f;                  // seconds in which the pages follow the finger,
    float dampTimeDrop = 0.5f;                  // and find their place without it
    float magnitudeForNext = 0.1f;              // parts of a page: a shorter drag goes back
    engine::Refs<engine::RectTransform> pages;  // slots for AddTab
    engine::Refs<UIScrollRectPageDot> dots;
    engine::Ref<engine::RectTransform> content;  // what moves
    engine::ScrollEnds movementType = engine::ScrollEnds::Elastic;
    engine::Ref<engine::RectTransform> emptyPage;  // all are as wide as this one

    // Counts the pages and goes back to the first one: after pages were switched on or off.
    virtual void Init();
    int GetSize() const { return size; }

    // A page that isn't there is ignored.
    virtual void SetCurrent(int page);
    virtual void SetCurrentImmediately(int page);
    virtual void NextTab() { SetCurrent(current + 1); }
    virtual void PreviousTab() { SetCurrent(current - 1); }
    void SetLast(PageChange change) { GoTo(size - 1, change); }
    void SetSecondFromEnd(PageChange change) { GoTo(size - 2, change); }

    // Puts something on an empty slot, and that page into the row. The first slot and the last two
    // aren't for that; without a number it takes the first that is free, but for the last two.
    virtual void AddTab(engine::RectTransform& item, int pageNumber);
    virtual void AddTab(engine::RectTransform& item);

    void WhenStarted() override;
    void EachStep() override;
    void WhenDragBegins(const engine::Pointer& pointer) override;
    void WhenDragged(const engine::Pointer& pointer) override;
    void WhenDragEnds(const engine::Pointer& pointer) override;

protected:
    int size = 0;
    int current = 0;
    bool movement = false;  // in this step
    float floatValue = 0;   // where the row is, in pages: -1 shows the second one

private:
    void GoTo(int page, PageChange change);
    bool IsShown(const engine::SceneObject& below) const;
    void PutOn(engine::SceneObject& page, engine::RectTransform& item);

    float delta = 0;  // how far the row should have moved to the left
    float dampTime = 0;
    float velocity = 0;
    engine::Vec2 startPos;
    float tabWidth = 0;
    bool isNew = true;  // nobody has seen it as it is since Init()
};

}  // namespace ui
