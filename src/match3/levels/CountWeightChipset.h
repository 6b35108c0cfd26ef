#pragma once

#include "match3/levels/ChipList.h"
#include "match3/levels/IChipset.h"

namespace match3 {

// Keeps the mixture on the board as the level has it: what is rare there comes more often.
class CountWeightChipset : public IChipset {
public:
    // A kind that is there already keeps its weight.
    void AddChip(int num, int weight) override;
    void AddExtraChip(int num, int weight) override;
    void RemoveChip(int num) override;
    bool HasChip(int num) const override;
    float GetProbability(int num) const override;
    void SetProbability(int num, float weight) override;
    void Clear() override;
    int GetRandomChipId() override;
    int GetRandomSimpleChipId() override;
    std::vector<std::pair<int, float>> GetColorWeightlist() const override;

    void OnCreate(int num) override { Count(num, 1); }
    void OnDestroy(int num) override { Count(num, -1); }

private:
    struct ChipsetItem {
        int num = 0;
        int count = 0;     // on the board
        float weight = 0;  // that it is drawn with
        float patternWeight = 0;
        float patternDistribution = 0;  // the share that the level gives it
    };

    static int Draw(const ChipList<ChipsetItem>& list);
    float PatternSum() const;
    void UpdateDistribution();
    void UpdateWeights();
    void Count(int num, int change);

    ChipList<ChipsetItem> _chips;
    ChipList<ChipsetItem> _extras;
    int _chipsCount = 0;  // colours on the board
};

}  // namespace match3
