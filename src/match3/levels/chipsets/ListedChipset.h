#pragma once

#include <stdexcept>
#include <vector>

#include "core/util/RandFuncs.h"
#include "engine/base/FindIn.h"
#include "match3/levels/chipsets/IChipset.h"

namespace match3 {

// What all chip sets share: the colours and the extras in lists. An Item has a num, which is its
// kind, a weight, and answers the weight that it was given.
template <class Item>
class ListedChipset : public IChipset {
public:
    using ChipsetItem = Item;

    bool HasChip(int num) const override { return Find(chips, num) || Find(extras, num); }
    float GetProbability(int num) const override { return Get(*this, num).GivenWeight(); }
    std::vector<std::pair<int, float>> GetColorWeightlist() const override {
        std::vector<std::pair<int, float>> list;
        for (const Item& item : chips) {
            list.emplace_back(item.num, item.GivenWeight());
        }
        return list;
    }
    void RemoveChip(int num) override {
        auto isMeant = [num](const Item& item) { return item.num == num; };
        if (std::erase_if(chips, isMeant) == 0) {
            std::erase_if(extras, isMeant);
        }
    }
    void Clear() override {
        chips.clear();
        extras.clear();
    }

protected:
    using Items = std::vector<Item>;

    // Null when it isn't there.
    static auto* Find(auto& list, int num) { return engine::FindIn(list, num, &Item::num); }
    // Of the colours first, then of the extras.
    static auto& Get(auto& self, int num) {
        auto* item = Find(self.chips, num);
        item = item ? item : Find(self.extras, num);
        return item ? *item : throw std::out_of_range("the chip set has no such kind");
    }

    static int DrawByWeight(const Items& list) {
        std::vector<float> weights;
        for (const Item& item : list) {
            weights.push_back(item.weight);
        }
        return list.at(core::RandFuncs::Sample(engine::Random::Rules(), weights)).num;
    }

    Items chips;
    Items extras;
};

}  // namespace match3
