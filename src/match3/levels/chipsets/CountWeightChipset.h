#pragma once

#include "match3/levels/chipsets/ListedChipset.h"

namespace match3 {

struct CountWeightChipsetItem {
    int num = 0;
    int count = 0;     // on the board
    float weight = 0;  // that it is drawn with
    float patternWeight = 0;
    float patternDistribution = 0;  // the share that the level gives it

    float GivenWeight() const { return patternWeight; }
};

// Keeps the mixture on the board as the level has it: what is rare there comes more often.
class CountWeightChipset : public ListedChipset<CountWeightChipsetItem> {
public:
    // A kind that is there already keeps its weight.
    void AddChip(int num, int weight) override;
    void AddExtraChip(int num, int weight) override;
    void RemoveChip(int num) override;
    void SetProbability(int num, float weight) override;
    void Clear() override;
    int GetRandomChipId() override;
    int GetRandomSimpleChipId() override;

    void OnCreate(int num) override { Count(num, 1); }
    void OnDestroy(int num) override { Count(num, -1); }

private:
    static void Add(Items& list, int num, int weight, const char* name);
    float PatternSum() const;
    void UpdateDistribution();
    void UpdateWeights();
    void Count(int num, int change);

    int _chipsCount = 0;  // colours on the board
};

}  // namespace match3
