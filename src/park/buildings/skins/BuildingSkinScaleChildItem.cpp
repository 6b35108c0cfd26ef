/*
 * Passes what the timed base class asks for on to a list of child scale items, one after another
 * in the order of the list.
 */
#include "park/buildings/skins/BuildingChildItems.h"
#include "park/buildings/skins/BuildingSkinTimedChildItem.h"

namespace park {

// Each child grows at its place.
class BuildingSkinScaleChildItem : public BuildingSkinTimedChildItem {
    REFLECTED(BuildingSkinTimedChildItem)

    std::vector<BuildingChildItems::ChildScaleItem> childItems;

    void SetChildsStart() override { Each(&BuildingChildItems::ChildScaleItem::SetStart); }
    void SetChildsEnd() override { Each(&BuildingChildItems::ChildScaleItem::SetEnd); }
    void SetChildsActive(bool active) override {
        Each(&BuildingChildItems::ChildScaleItem::SetActive, active);
    }
    // The base stores the new time before it calls this, so time is already the present one and
    // delta is what was just added.
    void OnTimeChange(float delta) override {
        Each(&BuildingChildItems::ChildScaleItem::Scale, time, delta, true);
    }

private:
    // The items are reached as const, so a method given here has to be const itself.
    template <class Method, class... Args>
    void Each(Method method, Args... args) const {
        for (const BuildingChildItems::ChildScaleItem& item : childItems) {
            (item.*method)(args...);
        }
    }
};

FIELDS(BuildingSkinScaleChildItem, childItems)

}  // namespace park
