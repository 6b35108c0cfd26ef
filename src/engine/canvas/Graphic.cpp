#include "engine/canvas/Graphic.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"

namespace engine {

FIELDS(Graphic, touchable)
FIELDS(Reshaper)
FIELDS(CanvasGroup, alpha, interactable, touchable, ignoreParents)
FIELDS(ClipArea)

void Graphic::WhenCreated() {
    Object().GetOrAdd<RectTransform>();
}
void ClipArea::WhenCreated() {
    Object().GetOrAdd<RectTransform>();
}

Rect Graphic::Area() const {
    const RectTransform* rect = Object().Rect();
    return rect ? rect->LocalRect() : Rect();
}

static bool IsReshaper(const std::unique_ptr<Component>& component) {
    return component->TakesPart() && component->GetType().Is(Reshaper::StaticType());
}

void Graphic::Paint(const Brush& brush) const {
    if (StaysInside() && !brush.Shows(Area()) &&
        std::ranges::none_of(Object().Components(), IsReshaper)) {
        return;
    }
    static std::vector<Quad> quads;  // kept for its memory
    quads.clear();
    AddQuads(quads);
    for (Quad& quad : quads) {
        for (Colour& corner : quad.colours) {
            corner = corner * colour;
        }
    }
    for (auto& component : Object().Components()) {
        if (IsReshaper(component)) {
            static_cast<const Reshaper&>(*component).Reshape(quads);
        }
    }
    for (const Quad& quad : quads) {
        brush.Add(quad);
    }
}

// Asked by every button in every step: much quicker than with a dynamic_cast.
CanvasGroup::Sum CanvasGroup::Above(const SceneObject& object) {
    Sum sum;
    for (const SceneObject* above = &object; above; above = above->Parent()) {
        for (auto& component : above->Components()) {
            if (!component->GetType().Is(StaticType()) || !component->TakesPart()) {
                continue;
            }
            auto& group = static_cast<const CanvasGroup&>(*component);
            sum.alpha *= group.alpha;
            sum.interactable = sum.interactable && group.interactable;
            sum.touchable = sum.touchable && group.touchable;
            if (group.ignoreParents) {
                return sum;
            }
        }
    }
    return sum;
}

}  // namespace engine
