/*
 * Passes a drag between this scroll view and its parent while the finger is still down. Each
 * movement decides anew who gets it, and _isParentScrolled remembers who had the last one. At a
 * change one view is told that the drag ends and the other that it begins.
 */
#include "sdk/spare/ScrollRectNested.h"

namespace sdk {

using engine::Axis;
using engine::Pointer;

FIELDS(ScrollRectNested, FIELD_AS(_parentScrollRect, "outer"), FIELD_AS(_minLimit, "from"),
       FIELD_AS(_maxLimit, "to"))

void ScrollRectNested::WhenDragPossible(const Pointer& pointer) {
    if (_parentScrollRect) {
        _parentScrollRect->WhenDragPossible(pointer);
    }
    ScrollView::WhenDragPossible(pointer);
}

// A finger that goes down or left wants to see what lies above or to the right.
bool ScrollRectNested::IsAtEnd(Axis axis, const Pointer& pointer) const {
    // With Both, either axis counts; otherwise only the one that this view scrolls along.
    const bool isMoved = axes == engine::ScrollAxes::Both ||
                         (axes == engine::ScrollAxes::Vertical) == (axis == Axis::Vertical);
    const float way = Along(axis, pointer.motion);
    const float place = Along(axis, Position());
    // With a limit of 0.99, a place of 1.0 and a motion of -3 count as at the end; a motion of +3
    // from there doesn't, so the view scrolls itself.
    return isMoved && ((way < 0 && place > Along(axis, _maxLimit)) ||
                       (way > 0 && place < Along(axis, _minLimit)));
}

void ScrollRectNested::WhenDragged(const Pointer& pointer) {
    const bool isHandedOver = _parentScrollRect && (IsAtEnd(Axis::Vertical, pointer) ||
                                                    IsAtEnd(Axis::Horizontal, pointer));
    // Begin and end are sent only when the receiver changes, not with each movement.
    if (isHandedOver != _isParentScrolled) {
        _isParentScrolled = isHandedOver;
        if (isHandedOver) {
            ScrollView::WhenDragEnds(pointer);
            _parentScrollRect->WhenDragBegins(pointer);
        } else {
            _parentScrollRect->WhenDragEnds(pointer);
            ScrollView::WhenDragBegins(pointer);
        }
    }
    if (isHandedOver) {
        _parentScrollRect->WhenDragged(pointer);
    } else {
        ScrollView::WhenDragged(pointer);
    }
}

void ScrollRectNested::WhenDragEnds(const Pointer& pointer) {
    // The parent hears of the end only if it has the drag at this moment.
    if (_isParentScrolled && _parentScrollRect) {
        _parentScrollRect->WhenDragEnds(pointer);
    }
    // The next drag starts with this view again.
    _isParentScrolled = false;
    ScrollView::WhenDragEnds(pointer);
}

}  // namespace sdk
