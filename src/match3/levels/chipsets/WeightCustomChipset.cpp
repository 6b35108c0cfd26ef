/*
 * Turns weights into rising borders and draws the first item whose border reaches a random number.
 * Adding, removing or reweighting a kind rebuilds the borders, since the draws look at nothing
 * else. Extras are tried first, and a number beyond their last border leaves the piece to the
 * colours.
 */
#include "match3/levels/chipsets/WeightCustomChipset.h"

namespace match3 {

void WeightCustomChipset::SetWeight(Items& list, int num, int weight) {
    if (ChipsetItem* item = Find(list, num)) {
        item->weight = weight;
    } else {
        list.push_back({num, weight});
    }
    UpdateBorders();
}

void WeightCustomChipset::RemoveChip(int num) {
    ListedChipset::RemoveChip(num);
    UpdateBorders();
}

void WeightCustomChipset::SetProbability(int num, float weight) {
    Get(*this, num).weight = static_cast<int>(weight);
    UpdateBorders();
}

void WeightCustomChipset::UpdateBorders() {
    constexpr int WeightInPlaceOfNone = 100;
    int sum = 0;
    for (ChipsetItem& item : chips) {
        // The replacement is stored, so GetProbability then answers 100 too. It also keeps the sum
        // that is divided by above zero.
        item.weight = item.weight > 0 ? item.weight : WeightInPlaceOfNone;
        sum += item.weight;
    }
    float border = 0;
    for (ChipsetItem& item : chips) {
        border += static_cast<float>(item.weight) / static_cast<float>(sum);
        item.chanceBorder = border;
    }
    if (!chips.empty()) {
        chips.back().chanceBorder = 1;  // the sum of all shares may be a hair less
    }
    std::ranges::stable_sort(extras, {}, &ChipsetItem::weight);
    border = 0;
    for (ChipsetItem& item : extras) {
        // Extras of 5 and 10 get the borders 0.05 and 0.15: a drawn 0.12 gives the second, a drawn
        // 0.4 none.
        border += static_cast<float>(item.weight) / 100;
        item.chanceBorder = border;
    }
}

// Null when the number lies beyond the last border.
const WeightCustomChipset::ChipsetItem* WeightCustomChipset::Draw(const Items& list) {
    float drawn = engine::Random::Rules().Range(0.f, 1.f);
    auto found = std::ranges::find_if(
        list, [drawn](const ChipsetItem& item) { return drawn <= item.chanceBorder; });
    return found == list.end() ? nullptr : &*found;
}

int WeightCustomChipset::GetRandomChipId() {
    const ChipsetItem* extra = extras.empty() ? nullptr : Draw(extras);
    return extra ? extra->num : GetRandomSimpleChipId();
}

int WeightCustomChipset::GetRandomSimpleChipId() {
    const ChipsetItem* item = Draw(chips);
    // Without colours there is no border to reach, and the kind is 0.
    return item ? item->num : 0;
}

}  // namespace match3
