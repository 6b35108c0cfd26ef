#include "match3/levels/CountWeightChipset.h"

#include "core/util/RandFuncs.h"
#include "engine/base/Log.h"

namespace match3 {

void CountWeightChipset::AddChip(int num, int weight) {
    if (_chips.Find(num)) {
        engine::Log::Error("Item {0} try change weight in CountWeightChipset(Chips).", num);
        return;
    }
    float given = static_cast<float>(weight);
    _chips.push_back({.num = num, .weight = given, .patternWeight = given});
    UpdateDistribution();
}

void CountWeightChipset::AddExtraChip(int num, int weight) {
    if (_extras.Find(num)) {
        engine::Log::Error("Item {0} try change weight in CountWeightChipset(Extras).", num);
        return;
    }
    float given = static_cast<float>(weight);
    _extras.push_back({.num = num, .weight = given, .patternWeight = given});
}

void CountWeightChipset::RemoveChip(int num) {
    if (_chips.Remove(num)) {
        UpdateDistribution();
    } else {
        _extras.Remove(num);
    }
}

bool CountWeightChipset::HasChip(int num) const {
    return _chips.Find(num) || _extras.Find(num);
}

float CountWeightChipset::GetProbability(int num) const {
    auto& self = const_cast<CountWeightChipset&>(*this);
    return FindChip(self._chips, self._extras, num).patternWeight;
}

void CountWeightChipset::SetProbability(int num, float weight) {
    FindChip(_chips, _extras, num).patternWeight = weight;
    UpdateDistribution();
}

void CountWeightChipset::Clear() {
    _chips.clear();
    _extras.clear();
    _chipsCount = 0;
}

int CountWeightChipset::GetRandomChipId() {
    int colours = static_cast<int>(_chips.size());
    int kinds = colours + static_cast<int>(_extras.size());
    int drawn = engine::Random::Rules().Range(0, kinds + 1);
    return drawn <= colours ? GetRandomSimpleChipId() : Draw(_extras);
}

int CountWeightChipset::GetRandomSimpleChipId() {
    int num = Draw(_chips);
    UpdateWeights();
    return num;
}

int CountWeightChipset::Draw(const ChipList<ChipsetItem>& list) {
    std::vector<float> weights;
    for (const ChipsetItem& item : list) {
        weights.push_back(item.weight);
    }
    return list.at(core::RandFuncs::Sample(engine::Random::Rules(), weights)).num;
}

float CountWeightChipset::PatternSum() const {
    float sum = 0;
    for (const ChipsetItem& item : _chips) {
        sum += item.patternWeight;
    }
    return sum;
}

void CountWeightChipset::UpdateDistribution() {
    float sum = PatternSum();
    for (ChipsetItem& item : _chips) {
        item.patternDistribution = item.patternWeight / sum;
    }
}

// One of which there is more than twice its share isn't drawn for now.
void CountWeightChipset::UpdateWeights() {
    if (_chipsCount < 1) {
        return;
    }
    float sum = PatternSum();
    for (ChipsetItem& item : _chips) {
        float there = static_cast<float>(item.count) / static_cast<float>(_chipsCount);
        item.weight = sum * (2 * item.patternDistribution - there);
    }
}

void CountWeightChipset::Count(int num, int change) {
    if (ChipsetItem* item = _chips.Find(num)) {
        item->count += change;
        _chipsCount += change;
    } else if (ChipsetItem* extra = _extras.Find(num)) {
        extra->count += change;
    }
}

std::vector<std::pair<int, float>> CountWeightChipset::GetColorWeightlist() const {
    std::vector<std::pair<int, float>> list;
    for (const ChipsetItem& item : _chips) {
        list.emplace_back(item.num, item.patternWeight);
    }
    return list;
}

}  // namespace match3
