/*
 * Draws pieces by weights that lean against what already lies on the board. Creation and
 * destruction calls keep a count for each kind, and a change to the colours recomputes the share
 * each should have. After a colour is drawn, the counts and shares give the weights for the next
 * draw. Extras are counted too, but keep the weight they were added with.
 */
#include "match3/levels/chipsets/CountWeightChipset.h"

#include "engine/base/Log.h"

namespace match3 {

void CountWeightChipset::Add(Items& list, int num, int weight, const char* name) {
    if (Find(list, num)) {
        engine::Log::Error("Item {0} try change weight in CountWeightChipset({1}).", num, name);
        return;
    }
    auto given = static_cast<float>(weight);
    list.push_back({.num = num, .weight = given, .patternWeight = given});
}

void CountWeightChipset::AddChip(int num, int weight) {
    Add(chips, num, weight, "Chips");
    UpdateDistribution();
}

void CountWeightChipset::AddExtraChip(int num, int weight) {
    Add(extras, num, weight, "Extras");
}

void CountWeightChipset::RemoveChip(int num) {
    ListedChipset::RemoveChip(num);
    UpdateDistribution();
}

void CountWeightChipset::SetProbability(int num, float weight) {
    // Only the given weight changes here; the one drawn with follows when UpdateWeights next finds
    // colours on the board.
    Get(*this, num).patternWeight = weight;
    UpdateDistribution();
}

void CountWeightChipset::Clear() {
    ListedChipset::Clear();
    _chipsCount = 0;
}

int CountWeightChipset::GetRandomChipId() {
    int colours = static_cast<int>(chips.size());
    int kinds = colours + static_cast<int>(extras.size());
    int drawn = engine::Random::Rules().Range(0, kinds + 1);
    return drawn <= colours ? GetRandomSimpleChipId() : DrawByWeight(extras);
}

int CountWeightChipset::GetRandomSimpleChipId() {
    // Draws with the weights that the previous draw left, then prepares those for the next.
    int num = DrawByWeight(chips);
    UpdateWeights();
    return num;
}

float CountWeightChipset::PatternSum() const {
    float sum = 0;
    for (const ChipsetItem& item : chips) {
        sum += item.patternWeight;
    }
    return sum;
}

void CountWeightChipset::UpdateDistribution() {
    float sum = PatternSum();
    for (ChipsetItem& item : chips) {
        item.patternDistribution = item.patternWeight / sum;
    }
}

// One of which there is more than twice its share isn't drawn for now.
void CountWeightChipset::UpdateWeights() {
    if (_chipsCount < 1) {
        return;
    }
    float sum = PatternSum();
    for (ChipsetItem& item : chips) {
        float there = static_cast<float>(item.count) / static_cast<float>(_chipsCount);
        // Two colours given 1 each have a sum of 2 and shares of 0.5. If 8 of 10 pieces are the
        // first, it gets 2 * (1 - 0.8) = 0.4 and the second 1.6.
        item.weight = sum * (2 * item.patternDistribution - there);
    }
}

void CountWeightChipset::Count(int num, int change) {
    if (auto* item = Find(chips, num)) {
        item->count += change;
        _chipsCount += change;
    } else if (auto* extra = Find(extras, num)) {
        extra->count += change;
    }
}

}  // namespace match3
