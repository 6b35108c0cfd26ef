#include <algorithm>

#include "game/products/SingleSource.h"
#include "game/save/CustomData.h"
#include "game/save/SavePart.h"

namespace game {

// An avatar: the product's id is left among the words of the save, for which the avatar's
// SaveCustomDataCondition asks.
class AvatarSource : public SingleSource {
    REFLECTED(SingleSource)

    bool IsOwned() const override { return std::ranges::count(Saved<CustomData>().s, Id()) > 0; }
    void DoAction(int) override {
        if (!Id().empty() && !IsOwned()) {
            Saved<CustomData>().s.push_back(Id());
        }
    }
};

FIELDS(AvatarSource)

}  // namespace game
