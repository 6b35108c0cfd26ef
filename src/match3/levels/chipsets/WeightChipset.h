#pragma once

#include "match3/levels/chipsets/ListedChipset.h"

namespace match3 {

struct WeightChipsetItem {
    int num = 0;
    float weight = 0;

    float GivenWeight() const { return weight; }
};

// Draws each kind as often as its weight says, extras among the colours.
class WeightChipset : public ListedChipset<WeightChipsetItem> {
public:
    void AddChip(int num, int weight) override { SetWeight(chips, num, weight); }
    void AddExtraChip(int num, int weight) override { SetWeight(extras, num, weight); }
    void SetProbability(int num, float weight) override { Get(*this, num).weight = weight; }
    int GetRandomChipId() override;
    int GetRandomSimpleChipId() override { return DrawByWeight(chips); }

private:
    static void SetWeight(Items& list, int num, int weight);
};

}  // namespace match3
