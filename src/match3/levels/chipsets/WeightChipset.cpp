/*
 * Draws by weight from one joined list, so an extra of weight 10 beside colours that total 90
 * makes up a tenth of the pieces.
 */
#include "match3/levels/chipsets/WeightChipset.h"

namespace match3 {

void WeightChipset::SetWeight(Items& list, int num, int weight) {
    auto given = static_cast<float>(weight);
    if (WeightChipsetItem* item = Find(list, num)) {
        item->weight = given;
    } else {
        list.push_back({num, given});
    }
}

int WeightChipset::GetRandomChipId() {
    Items all = chips;
    all.insert(all.end(), extras.begin(), extras.end());
    return DrawByWeight(all);
}

}  // namespace match3
