/*
 * Lays out trees of groups, first all widths, then all heights. An object whose parent places it
 * is left to that parent, so work starts at the outermost group or fitter and goes down from
 * there. On the way WishOf asks elements how large they would like to be, and groups answer from
 * what they contain. It runs in each late step, or at once through LayOut.
 */
#include "engine/canvas/LayoutGroup.h"

#include "engine/canvas/Graphic.h"
#include "engine/scene/SceneObject.h"

namespace engine {

FIELDS(LayoutItem, ignored, grow, least, best)
FIELDS(LayoutGroup, padding, align, down)
METHODS(LayoutGroup, Rebuild)
NAMES(FitTo, Both, Width, Height)
FIELDS(ContentFitter, fit)

namespace {

// The first component of that type that takes part, or null.
template <class T>
T* FindActive(const SceneObject& object) {
    for (auto& component : object.Components()) {
        if (T* found = component->TakesPart() ? As<T>(*component) : nullptr) {
            return found;
        }
    }
    return nullptr;
}

// True if the parent has an active group and no active LayoutItem here opts out.
bool IsLaidOut(const SceneObject& object) {
    const LayoutItem* item = FindActive<LayoutItem>(object);
    return !(item && item->ignored) && object.Parent() && FindActive<LayoutGroup>(*object.Parent());
}

// Sizes first come from below, then go down again: a group knows its own before it places others.
void LayOutTree(const SceneObject& object, Axis axis) {
    // The fitter goes first, because Place divides up the size that it sets.
    if (const ContentFitter* fitter = FindActive<ContentFitter>(object)) {
        fitter->Fit(axis);
    }
    if (const LayoutGroup* group = FindActive<LayoutGroup>(object)) {
        group->Place(axis);
        for (auto& child : object.Children()) {
            if (child->IsOn() && !child->Gone()) {
                LayOutTree(*child, axis);
            }
        }
    }
}

// Heights may depend on widths: of texts that wrap.
void LayOutTree(const SceneObject& top) {
    LayOutTree(top, Axis::Horizontal);
    LayOutTree(top, Axis::Vertical);
}

}  // namespace

void LayoutGroup::LayOut(SceneObject& object) {
    SceneObject* top = &object;
    // A change in here can alter the size of every group around it, so it climbs to the outermost
    // one.
    while (IsLaidOut(*top)) {
        top = top->Parent();
    }
    top->EachBelow([](SceneObject& one) {
        bool decides = FindActive<LayoutGroup>(one) || FindActive<ContentFitter>(one);
        // Finds separate trees further down too, below objects without a group. Inner groups are
        // skipped, as their root reaches them.
        if (decides && one.IsActive() && !IsLaidOut(one)) {
            LayOutTree(one);
        }
    });
}

void LayoutGroup::WhenCreated() {
    Object().GetOrAdd<RectTransform>();
}

void LayoutGroup::EachLateStep() {
    if (!IsLaidOut(Object())) {
        LayOutTree(Object());
    }
}

// The element needs a rectangle. What it has on it decides in this order: a group, a graphic with
// a preferred size, its present size; a LayoutItem then corrects the result.
LayoutWish LayoutGroup::WishOf(const SceneObject& element, Axis axis) {
    const LayoutItem* item = FindActive<LayoutItem>(element);
    // One that grows would hold on to the size that it grew to.
    float size = item && item->grow ? 0 : Along(axis, element.Rect()->Size());
    LayoutWish wish{size, size};
    if (const LayoutGroup* group = FindActive<LayoutGroup>(element)) {
        wish = group->Wish(axis);
    } else if (const Graphic* graphic = FindActive<Graphic>(element)) {
        float preferred = graphic->PreferredSize(axis);
        // A least of 0 lets a text be squeezed.
        wish = preferred < 0 ? wish : LayoutWish{0, preferred};
    }
    if (item) {
        float best = Along(axis, item->best);
        float least = Along(axis, item->least);
        // The best is never below the item's least: a text that prefers 300 with a least of 350
        // gets 350 for both. If the item gives its own best, its least replaces the element's,
        // even when smaller.
        wish.best = std::max(best < 0 ? wish.best : best, least);
        wish.least = best < 0 ? std::max(wish.least, least) : least;
        wish.grows = item->grow;
    }
    return wish;
}

std::vector<RectTransform*> LayoutGroup::Elements() const {
    std::vector<RectTransform*> elements;
    for (auto& child : Object().Children()) {
        const LayoutItem* item = FindActive<LayoutItem>(*child);
        if (child->IsOn() && !child->Gone() && child->Rect() && !(item && item->ignored)) {
            elements.push_back(child->Rect());
        }
    }
    return elements;
}

float LayoutGroup::Room(Axis axis) const {
    return Along(axis, Object().Rect()->Size()) - padding.Sum(axis);
}

float LayoutGroup::StartOf(Axis axis, float content) const {
    int side = axis == Axis::Horizontal ? static_cast<int>(align) : static_cast<int>(down);
    // Sides 0, 1 and 2 put none, half or all of the free room in front: content of 300 in a room
    // of 500 with padding 20 starts at 20, 120 or 220. Content that is too long starts before the
    // padding unless the side is 0.
    return padding.Start(axis) + (Room(axis) - content) * (side / 2.f);
}

// Touches only what has to move: whatever lies below it would be placed anew.
void LayoutGroup::PlaceElement(RectTransform& element, Axis axis, float start, float size) {
    bool across = axis == Axis::Horizontal;
    float anchor = across ? 0 : 1;
    float pivot = Along(axis, element.Pivot());
    // Positions are those of the pivot, and heights count down from the top: start 10, size 100
    // and pivot 0.5 give 60 across and -60 upright.
    float place = across ? start + size * pivot : -start - size * (1 - pivot);
    // These have to be the values that Pin leaves behind, or the element would be moved in every
    // step.
    if (Along(axis, element.AnchorMin()) != anchor || Along(axis, element.AnchorMax()) != anchor ||
        Along(axis, element.SizeDelta()) != size ||
        Along(axis, element.AnchoredPosition()) != place) {
        element.Pin(across ? Edge::Left : Edge::Top, start, size);
    }
}

void ContentFitter::Fit(Axis axis) const {
    // The second part holds for Width on the horizontal axis and for Height on the vertical one.
    bool fits = fit == FitTo::Both || (fit == FitTo::Width) == (axis == Axis::Horizontal);
    float size = LayoutGroup::WishOf(Object(), axis).best;
    if (fits && Along(axis, Object().Rect()->Size()) != size) {
        Object().Rect()->SetSize(axis, size);
    }
}

void ContentFitter::WhenCreated() {
    Object().GetOrAdd<RectTransform>();
}

void ContentFitter::EachLateStep() {
    // With a group on the same object, the group's own late step runs the fitter.
    if (!FindActive<LayoutGroup>(Object()) && !IsLaidOut(Object())) {
        LayOutTree(Object());
    }
}

}  // namespace engine
