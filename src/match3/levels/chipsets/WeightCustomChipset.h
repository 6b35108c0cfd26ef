#pragma once

#include "match3/levels/chipsets/ListedChipset.h"

namespace match3 {

struct WeightCustomChipsetItem {
    int num = 0;
    int weight = 0;
    float chanceBorder = 0;  // the upper end of its slice of 0 to 1

    float GivenWeight() const { return static_cast<float>(weight); }
};

// Gives each colour its share. An extra's weight is the percentage of all pieces that it makes up.
class WeightCustomChipset : public ListedChipset<WeightCustomChipsetItem> {
public:
    void AddChip(int num, int weight) override { SetWeight(chips, num, weight); }
    void AddExtraChip(int num, int weight) override { SetWeight(extras, num, weight); }
    void RemoveChip(int num) override;
    void SetProbability(int num, float weight) override;  // whole numbers alone
    int GetRandomChipId() override;
    int GetRandomSimpleChipId() override;

private:
    void SetWeight(Items& list, int num, int weight);
    void UpdateBorders();
    static const ChipsetItem* Draw(const Items& list);
};

}  // namespace match3
