#pragma once

#include <utility>
#include <vector>

namespace match3 {

// Decides the kind of every new piece. Besides the colours of the level there are extras: pieces
// that its mechanics let fall in among them.
class IChipset {
public:
    virtual ~IChipset() = default;

    virtual void AddChip(int num, int weight) = 0;
    virtual void AddExtraChip(int num, int weight) = 0;
    virtual void RemoveChip(int num) = 0;
    virtual bool HasChip(int num) const = 0;
    // Both throw std::out_of_range for a kind that it doesn't have.
    virtual float GetProbability(int num) const = 0;
    virtual void SetProbability(int num, float weight) = 0;
    virtual void Clear() = 0;
    virtual int GetRandomChipId() = 0;        // extras too
    virtual int GetRandomSimpleChipId() = 0;  // a colour
    virtual std::vector<std::pair<int, float>> GetColorWeightlist() const = 0;

    // A piece came to the board, or left it.
    virtual void OnCreate(int /*num*/) {}
    virtual void OnDestroy(int /*num*/) {}
};

}  // namespace match3
