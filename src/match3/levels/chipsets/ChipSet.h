#pragma once

#include <memory>

#include "match3/levels/chipsets/IChipset.h"

namespace match3 {

class Chip;

// The chip set of the level that is played, for everybody. Before there is one, a
// WeightCustomChipset without any kinds.
class ChipSet {
public:
    static void SetChipset(std::unique_ptr<IChipset> chipset);
    static IChipset& GetChipset();

    static void AddChip(int num, int weight) { GetChipset().AddChip(num, weight); }
    static void AddExtraChip(int num, int weight) { GetChipset().AddExtraChip(num, weight); }
    static void RemoveChip(int num) { GetChipset().RemoveChip(num); }
    static bool HasChip(int num) { return GetChipset().HasChip(num); }
    static float GetProbability(int num) { return GetChipset().GetProbability(num); }
    static void SetProbability(int num, float weight) { GetChipset().SetProbability(num, weight); }
    static int GetRandomChipId() { return GetChipset().GetRandomChipId(); }
    static int GetRandomSimpleChipId() { return GetChipset().GetRandomSimpleChipId(); }
    static void Clear();

    // Every piece tells when it comes and goes. It is taken off under the id with which it came,
    // whatever it has become.
    static void OnCreate(Chip& chip);
    static void OnDestroy(Chip& chip);

private:
    static inline std::unique_ptr<IChipset> _chipsetImpl;
};

}  // namespace match3
