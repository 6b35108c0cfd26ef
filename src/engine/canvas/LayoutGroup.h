#pragma once

#include <vector>

#include "engine/canvas/Margins.h"
#include "engine/text/TextLayout.h"

namespace engine {

// How long something would like to be, in one direction.
struct LayoutWish {
    float least = 0;
    float best = 0;
    bool grows = false;  // beyond that, into room that is left
};

// What one element tells the group that it lies in. Without it, a text is as large as it needs, a
// group as large as what is in it, and anything else keeps its size.
class LayoutItem : public Component {
    REFLECTED(Component)

    bool ignored = false;  // the group leaves it alone
    bool grow = false;     // takes the room that the others leave
    Vec2 least;
    Vec2 best{-1, -1};  // below 0: as without this
};

// Places what lies directly below it, in its order, whenever something has changed: at the end of
// each step, or at once when told. Elements that are off or destroyed take no room.
class LayoutGroup : public Component {
    REFLECTED(Component)

    Margins padding;

    // Where everything lies when there is room left.
    TextAcross align = TextAcross::Centre;
    TextDown down = TextDown::Middle;

    // All that hangs together with this object, inside the call.
    static void LayOut(SceneObject& object);
    void Rebuild() { LayOut(Object()); }

    virtual LayoutWish Wish(Axis axis) const = 0;
    virtual void Place(Axis axis) const = 0;

    void WhenCreated() override;
    void EachLateStep() override;

    static LayoutWish WishOf(const SceneObject& element, Axis axis);

protected:
    std::vector<RectTransform*> Elements() const;

    // Of its rectangle, without the padding.
    float Room(Axis axis) const;

    // From the left or from the top, for content that is so long.
    float StartOf(Axis axis, float content) const;
    static void PlaceElement(RectTransform& element, Axis axis, float start, float size);
};

// Makes a rectangle as large as the text or the group on its object needs.
enum class FitTo { Both, Width, Height };

class ContentFitter : public Component {
    REFLECTED(Component)

    FitTo fit = FitTo::Both;

    void Fit(Axis axis) const;

    void WhenCreated() override;
    void EachLateStep() override;
};

}  // namespace engine
