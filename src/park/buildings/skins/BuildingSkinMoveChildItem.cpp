#include "park/buildings/skins/BuildingChildItems.h"
#include "park/buildings/skins/BuildingSkinTimedChildItem.h"

namespace park {

// Each child moves to its place.
class BuildingSkinMoveChildItem : public BuildingSkinTimedChildItem {
    REFLECTED(BuildingSkinTimedChildItem)

    enum class MovementType {
        From,  // its start
        To     // its end, from wherever it is
    };
    MovementType movementType = MovementType::From;
    std::vector<BuildingChildItems::ChildMoveItem> childItems;

    void SetChildsStart() override { Each(&BuildingChildItems::ChildMoveItem::SetStart); }
    void SetChildsEnd() override { Each(&BuildingChildItems::ChildMoveItem::SetEnd); }
    void SetChildsActive(bool active) override {
        Each(&BuildingChildItems::ChildMoveItem::SetActive, active);
    }
    void OnTimeChange(float delta) override {
        Each(&BuildingChildItems::ChildMoveItem::Move, time, delta, true);
    }

protected:
    bool BeginsAtStart() const override { return movementType == MovementType::From; }

private:
    template <class Method, class... Args>
    void Each(Method method, Args... args) const {
        for (const BuildingChildItems::ChildMoveItem& item : childItems) {
            (item.*method)(args...);
        }
    }
};

NAMES(BuildingSkinMoveChildItem::MovementType, From, To)
FIELDS(BuildingSkinMoveChildItem, movementType, childItems)

}  // namespace park
