#include <algorithm>

#include "game/products/ShownSource.h"
#include "game/save/CustomData.h"
#include "game/save/SavePart.h"

namespace game {

// An avatar, once: the product's id is left among the words of the save, for which the avatar's
// SaveCustomDataCondition asks.
class AvatarSource : public ShownSource {
    REFLECTED(ShownSource)

    void DoAction(int) override {
        std::vector<std::string>& words = Saved<CustomData>().s;
        if (!Id().empty() && std::ranges::find(words, Id()) == words.end()) {
            words.push_back(Id());
        }
    }
    int GetProductBalance() const override { return 1; }
};

FIELDS(AvatarSource)

}  // namespace game
