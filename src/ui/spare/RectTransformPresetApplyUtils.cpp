/*
 * Moves an element's anchors to one of nine points, then on request its pivot and its position.
 * The order matters: the last step measures from the rectangle that the earlier ones leave.
 */
#include "ui/spare/RectTransformPresetApplyUtils.h"

#include <stdexcept>

#include "engine/scene/SceneObject.h"

namespace ui {

using engine::Rect;
using engine::RectTransform;
using engine::SceneObject;
using engine::Vec2;
using engine::Vec3;

static Vec3 PointInWorld(const RectTransform& rect, Vec2 part) {
    Rect area = rect.LocalRect();
    return rect.Object().ToWorld().Point(
        Vec2(area.x + area.width * part.x, area.y + area.height * part.y));
}

void RectTransformPresetApplyUtils::ApplyAnchorPreset(RectTransform& rect, ChildAlignment point,
                                                      Pivot pivot, Position position) {
    int place = static_cast<int>(point);  // row by row from the top
    // Place 5 is column 2 of row 1 and gives (1, 0.5): right edge, half height.
    Vec2 part(static_cast<float>(place % 3) / 2, 1 - static_cast<float>(place / 3) / 2);
    Vec2 size = rect.Size();
    rect.SetAnchors(part, part);
    // New anchors can change the size, so the one read before is put back.
    rect.SetSize(size);
    if (pivot == Pivot::Moves) {
        // Makes up for the moved pivot: from 0.5 to 1 at width 100 is a shift of 50.
        Vec2 shift = (part - rect.Pivot()) * size;
        rect.SetPivot(part);
        rect.SetAnchoredPosition(rect.AnchoredPosition() + shift);
    }
    if (position == Position::Moves) {
        SceneObject& object = rect.Object();
        const RectTransform* parent = object.Parent() ? object.Parent()->Rect() : nullptr;
        if (!parent) {
            throw std::invalid_argument(object.Name() +
                                        " needs to have a parent to be positioned relative to it.");
        }
        // Measured in world space, from the element's own point to the same point of the parent.
        Vec3 way = PointInWorld(*parent, part) - PointInWorld(rect, part);
        object.SetWorldPosition(object.WorldPosition() + way);
    }
}

}  // namespace ui
