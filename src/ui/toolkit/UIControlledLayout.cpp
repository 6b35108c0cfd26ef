/*
 * Keeps the list of elements and a flag for changes to it. Adding, removing and clearing only set
 * the flag; CalculateLayout, which subclasses extend, clears it. WhenCreated fills an empty list
 * from the objects below, and WhenEnabled calculates if the flag is set. GetStartOffset tells
 * subclasses where aligned content begins.
 */
#include "ui/toolkit/UIControlledLayout.h"

#include <algorithm>

#include "engine/canvas/LayoutGroup.h"

namespace ui {

using engine::Axis;
using engine::RectTransform;

NAMES(ChildAlignment, UpperLeft, UpperCentre, UpperRight, MiddleLeft, MiddleCentre, MiddleRight,
      LowerLeft, LowerCentre, LowerRight)
FIELDS(UIControlledLayout, rectChildren, padding, childAlignment)
METHODS(UIControlledLayout, CalculateLayout)

void UIControlledLayout::AddChild(RectTransform& child) {
    AddChilds({&child});
}

void UIControlledLayout::AddChilds(const std::vector<RectTransform*>& children) {
    rectChildren.Every().insert(rectChildren.Every().end(), children.begin(), children.end());
    SetDirty();
}

void UIControlledLayout::RemoveChild(const RectTransform& child) {
    auto first = std::ranges::find(rectChildren, &child, &engine::Ref<RectTransform>::Get);
    if (first != rectChildren.end()) {
        // Only the first entry goes, whereas RemoveChilds takes out every match.
        rectChildren.erase(first);
    }
    SetDirty();
}

void UIControlledLayout::RemoveChilds(const std::vector<RectTransform*>& children) {
    std::erase_if(rectChildren, [&children](const auto& child) {
        return std::ranges::find(children, child.Get()) != children.end();
    });
    SetDirty();
}

void UIControlledLayout::Clear() {
    rectChildren.clear();
    SetDirty();
}

void UIControlledLayout::ClearAndDestroyChilds() {
    for (RectTransform* child : rectChildren) {
        if (child) {
            child->Object().Destroy();
        }
    }
    Clear();
}

void UIControlledLayout::GetChilds() {
    // Replaces the list but doesn't set the flag; that is left to the caller.
    rectChildren.clear();
    for (auto& child : Object().Children()) {
        auto* item = child->Get<engine::LayoutItem>();
        if (child->Rect() && child->IsOn() && !child->Gone() && !(item && item->ignored)) {
            rectChildren.emplace_back(child->Rect());
        }
    }
}

void UIControlledLayout::WhenCreated() {
    if (rectChildren.empty()) {
        GetChilds();
    }
    // An empty list needs no calculation when it is switched on.
    m_dirty = !rectChildren.empty();
}

void UIControlledLayout::WhenEnabled() {
    if (m_dirty) {
        CalculateLayout();
    }
}

float UIControlledLayout::GetAlignmentOnAxis(Axis axis) const {
    // Reads the value as row * 3 + column: 5 gives 1 across (right) and 0.5 down (middle).
    int alignment = static_cast<int>(childAlignment);
    return 0.5f * static_cast<float>(axis == Axis::Horizontal ? alignment % 3 : alignment / 3);
}

float UIControlledLayout::GetStartOffset(Axis axis, float requiredSpace) const {
    // At 500 wide, with 320 needed and padding of 20 on both sides, 140 are left over, and centred
    // content starts at 20 + 70 = 90.
    float surplus = Along(axis, Rect().Size()) - requiredSpace - padding.Sum(axis);
    return padding.Start(axis) + surplus * GetAlignmentOnAxis(axis);
}

}  // namespace ui
