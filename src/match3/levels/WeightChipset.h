/*
 * A chip set whose weights are relative and fractional: doubling all of them changes nothing in
 * how often a kind comes.
 */
#pragma once

#include "match3/levels/ChipList.h"
#include "match3/levels/IChipset.h"

namespace match3 {

// Draws each kind as often as its weight says, extras among the colours.
class WeightChipset : public IChipset {
public:
    struct ChipsetItem {
        int num = 0;
        float weight = 0;
    };

    WeightChipset() = default;
    // Fills the colours only and takes the items as they are, without merging equal kinds.
    explicit WeightChipset(const std::vector<ChipsetItem>& items);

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

private:
    // Simple draws and the colour weight list use these alone; extras join in only for
    // GetRandomChipId.
    ChipList<ChipsetItem> chips;
    ChipList<ChipsetItem> extras;
};

}  // namespace match3
