/*
 * Keeps colours and extras in two lists and draws from them by weight. A draw collects the weights
 * of its list, lets Sample choose an index and returns the kind at that index. Nothing is worked
 * out ahead, so a changed weight counts from the next draw.
 */
#include "match3/levels/WeightChipset.h"

#include "core/util/RandFuncs.h"

namespace match3 {

WeightChipset::WeightChipset(const std::vector<ChipsetItem>& items) {
    chips.assign(items.begin(), items.end());
}

// Adding a kind that its list already has replaces the weight, so no kind is entered twice this
// way.
static void SetWeight(ChipList<WeightChipset::ChipsetItem>& list, int num, int weight) {
    if (auto* item = list.Find(num)) {
        item->weight = static_cast<float>(weight);
    } else {
        list.push_back({num, static_cast<float>(weight)});
    }
}

void WeightChipset::AddChip(int num, int weight) {
    SetWeight(chips, num, weight);
}

void WeightChipset::AddExtraChip(int num, int weight) {
    SetWeight(extras, num, weight);
}

void WeightChipset::RemoveChip(int num) {
    // The extras are tried only if the colours did not have the kind; one that is in both lists
    // loses its colour entry first.
    if (!chips.Remove(num)) {
        extras.Remove(num);
    }
}

bool WeightChipset::HasChip(int num) const {
    return chips.Find(num) || extras.Find(num);
}

float WeightChipset::GetProbability(int num) const {
    // FindChip gives a reference through which SetProbability writes, so it gets the lists without
    // const; here the weight is only read.
    auto& self = const_cast<WeightChipset&>(*this);
    return FindChip(self.chips, self.extras, num).weight;
}

void WeightChipset::SetProbability(int num, float weight) {
    FindChip(chips, extras, num).weight = weight;
}

void WeightChipset::Clear() {
    chips.clear();
    extras.clear();
}

static int Draw(const std::vector<WeightChipset::ChipsetItem>& items) {
    std::vector<float> weights;
    for (const WeightChipset::ChipsetItem& item : items) {
        weights.push_back(item.weight);
    }
    // The weights stand in the order of the items, so the index fits both. With no items, at()
    // throws.
    return items.at(core::RandFuncs::Sample(engine::Random::Rules(), weights)).num;
}

int WeightChipset::GetRandomChipId() {
    // Extras compete with the colours in one common total: with colours of 3 and 1 and an extra of
    // 1, the extra makes up 1 in 5.
    std::vector<ChipsetItem> all = chips;
    all.insert(all.end(), extras.begin(), extras.end());
    return Draw(all);
}

int WeightChipset::GetRandomSimpleChipId() {
    return Draw(chips);
}

std::vector<std::pair<int, float>> WeightChipset::GetColorWeightlist() const {
    std::vector<std::pair<int, float>> list;
    for (const ChipsetItem& item : chips) {
        list.emplace_back(item.num, item.weight);
    }
    return list;
}

}  // namespace match3
