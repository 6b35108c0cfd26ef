#pragma once

#include <vector>

#include "engine/canvas/Margins.h"
#include "engine/scene/SceneObject.h"
#include "ui/toolkit/ChildAlignment.h"

namespace ui {

// Places a list of elements, but only when told: CalculateLayout() after all changes. What changed
// while it was off is placed when it is switched on. A file that lists none means those below it.
class UIControlledLayout : public engine::Component {
    REFLECTED(engine::Component)

    engine::Refs<engine::RectTransform> rectChildren;
    engine::Margins padding;
    ChildAlignment childAlignment = ChildAlignment::UpperLeft;

    virtual void AddChild(engine::RectTransform& child);
    virtual void AddChilds(const std::vector<engine::RectTransform*>& children);
    virtual void RemoveChild(const engine::RectTransform& child);
    virtual void RemoveChilds(const std::vector<engine::RectTransform*>& children);
    void Clear();
    void ClearAndDestroyChilds();
    int Count() const { return static_cast<int>(rectChildren.size()); }

    // Takes those that lie directly below it.
    void GetChilds();

    virtual void CalculateLayout() { m_dirty = false; }
    void SetDirty() { m_dirty = true; }
    bool Dirty() const { return m_dirty; }

    // What the elements need, with the padding.
    float GetTotalSize(engine::Axis axis) const { return Along(axis, m_TotalSize); }

    void WhenCreated() override;
    void WhenEnabled() override;

protected:
    engine::RectTransform& Rect() const { return *Object().Rect(); }
    void SetLayoutInputForAxis(float total, engine::Axis axis) { Along(axis, m_TotalSize) = total; }

    // From the left or from the top, for elements that need so much without the padding.
    float GetStartOffset(engine::Axis axis, float requiredSpace) const;
    float GetAlignmentOnAxis(engine::Axis axis) const;

private:
    bool m_dirty = false;
    engine::Vec2 m_TotalSize;
};

}  // namespace ui
