#include "park/buildings/skins/BuildingChildItems.h"

namespace park {

using engine::Vec3;

FIELDS(BuildingChildItems::ChildItem, child, duration, delayDuration)
FIELDS(BuildingChildItems::ChildMoveItem, maxDistanceDelta, startPosition, endPosition)
FIELDS(BuildingChildItems::ChildScaleItem, maxScaleDelta, startScale, endScale)

// A step on the way, or the whole rest of it.
static Vec3 Next(Vec3 now, Vec3 start, Vec3 end, float part, float near) {
    Vec3 next = now + (end - start) * part;
    return (next - end).Length() <= near ? end : next;
}

void BuildingChildItems::ChildMoveItem::Move(float time, float delta, bool activate) const {
    if (Moves(time, delta)) {
        SetActive(activate);
        Put(Next(child->Position(), startPosition, endPosition, delta / duration,
                 maxDistanceDelta));
    } else if (time > delayDuration) {
        SetEnd();
    }
}

void BuildingChildItems::ChildMoveItem::Put(Vec3 place) const {
    if (child) {
        child->SetPosition(place);
    }
}

void BuildingChildItems::ChildScaleItem::Scale(float time, float delta, bool activate) const {
    if (Moves(time, delta)) {
        SetActive(activate);
        Put(Next(child->Scale(), startScale, endScale, delta / duration, maxScaleDelta));
    }
}

void BuildingChildItems::ChildScaleItem::Put(Vec3 scale) const {
    if (child) {
        child->SetScale(scale);
    }
}

}  // namespace park
