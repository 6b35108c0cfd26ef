/*
 * Draws pieces by comparing a random number with borders worked out beforehand. Each change of a
 * weight has to end in UpdateBorders, since draws read only the borders. A full draw tries the
 * extras first and falls back to the colours when the number lies beyond the extras' last border.
 */
#include "match3/levels/WeightCustomChipset.h"

#include "engine/base/Random.h"

namespace match3 {

void WeightCustomChipset::AddChip(int num, int weight) {
    SetWeight(chips, num, weight);
}

void WeightCustomChipset::AddExtraChip(int num, int weight) {
    SetWeight(extras, num, weight);
}

void WeightCustomChipset::SetWeight(ChipList<ChipsetItem>& list, int num, int weight) {
    if (ChipsetItem* item = list.Find(num)) {
        item->weight = weight;
    } else {
        list.push_back({num, weight});
    }
    UpdateBorders();
}

void WeightCustomChipset::RemoveChip(int num) {
    if (!chips.Remove(num)) {
        extras.Remove(num);
    }
    UpdateBorders();
}

bool WeightCustomChipset::HasChip(int num) const {
    return chips.Find(num) || extras.Find(num);
}

float WeightCustomChipset::GetProbability(int num) const {
    auto& self = const_cast<WeightCustomChipset&>(*this);
    return static_cast<float>(FindChip(self.chips, self.extras, num).weight);
}

void WeightCustomChipset::SetProbability(int num, float weight) {
    // The fraction is cut off: 7.5 becomes 7.
    FindChip(chips, extras, num).weight = static_cast<int>(weight);
    UpdateBorders();
}

void WeightCustomChipset::Clear() {
    chips.clear();
    extras.clear();
}

// Colours divide 0 to 1 among themselves: weights 1 and 3 give borders 0.25 and 1. Extras take
// hundredths of it: weights 5 and 10 give 0.05 and 0.15, and the rest is left to the colours.
void WeightCustomChipset::UpdateBorders() {
    constexpr int WeightInPlaceOfNone = 100;
    int sum = 0;
    for (ChipsetItem& item : chips) {
        // The replacement is stored, so GetProbability then tells 100 as well. Positive weights
        // also keep the sum above 0 for the division below.
        item.weight = item.weight > 0 ? item.weight : WeightInPlaceOfNone;
        sum += item.weight;
    }
    float border = 0;
    for (ChipsetItem& item : chips) {
        border += static_cast<float>(item.weight) / static_cast<float>(sum);
        item.chanceBorder = border;
    }
    // Sorting puts the smallest weight first, so if the extras add up to more than 100, it is the
    // largest ones whose slices reach beyond 1 and are cut short.
    std::ranges::stable_sort(extras, {}, &ChipsetItem::weight);
    border = 0;
    for (ChipsetItem& item : extras) {
        border += static_cast<float>(item.weight) / 100;
        item.chanceBorder = border;
    }
}

// Null when the number lies beyond the last border.
const WeightCustomChipset::ChipsetItem* WeightCustomChipset::Draw(
    const ChipList<ChipsetItem>& list) {
    float drawn = engine::Random::Rules().Range(0.f, 1.f);
    // Borders only grow along the list, so the first one not below the number marks its slice.
    // With borders 0.05 and 0.15, 0.12 draws the second and 0.5 draws none.
    auto found = std::ranges::find_if(
        list, [drawn](const ChipsetItem& item) { return drawn <= item.chanceBorder; });
    return found == list.end() ? nullptr : &*found;
}

int WeightCustomChipset::GetRandomChipId() {
    const ChipsetItem* extra = extras.empty() ? nullptr : Draw(extras);
    // The colours get a random number of their own, so their shares among themselves don't depend
    // on the extras.
    return extra ? extra->num : GetRandomSimpleChipId();
}

int WeightCustomChipset::GetRandomSimpleChipId() {
    const ChipsetItem* item = Draw(chips);
    // Without any colours the answer is 0.
    return item ? item->num : 0;
}

std::vector<std::pair<int, float>> WeightCustomChipset::GetColorWeightlist() const {
    std::vector<std::pair<int, float>> list;
    for (const ChipsetItem& item : chips) {
        list.emplace_back(item.num, static_cast<float>(item.weight));
    }
    return list;
}

}  // namespace match3
