#pragma once

#include "match3/levels/ChipList.h"
#include "match3/levels/IChipset.h"

namespace match3 {

// Gives each colour its share. An extra's weight is the percentage of all pieces that it makes up.
class WeightCustomChipset : public IChipset {
public:
    void AddChip(int num, int weight) override;
    void AddExtraChip(int num, int weight) override;
    void RemoveChip(int num) override;
    bool HasChip(int num) const override;
    float GetProbability(int num) const override;
    void SetProbability(int num, float weight) override;  // whole numbers alone
    void Clear() override;
    int GetRandomChipId() override;
    int GetRandomSimpleChipId() override;
    std::vector<std::pair<int, float>> GetColorWeightlist() const override;

private:
    struct ChipsetItem {
        int num = 0;
        int weight = 0;
        float chanceBorder = 0;  // the upper end of its slice of 0 to 1
    };

    void SetWeight(ChipList<ChipsetItem>& list, int num, int weight);
    void UpdateBorders();
    static const ChipsetItem* Draw(const ChipList<ChipsetItem>& list);

    ChipList<ChipsetItem> chips;
    ChipList<ChipsetItem> extras;
};

}  // namespace match3
