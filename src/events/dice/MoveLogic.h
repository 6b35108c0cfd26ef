#pragma once

#include <vector>

#include "events/dice/DiceConfig.h"

namespace events {

// A letterbox in reach of the dice.
struct Reachable {
    int moves = 0;
    CellData* gift = nullptr;  // null: there is nothing but post
};

// How far a roll goes. The dice are no help: they show what was decided here.
class IMoveLogic {
public:
    virtual ~IMoveLogic() = default;
    virtual int Select(const std::vector<Reachable>& cells, int bet) const = 0;
};

// First whether there is a gift, then which one.
class MoveLogic : public IMoveLogic {
public:
    MoveLogic(float withReward, float withoutReward)
        : WithRewardWeight(withReward), WithoutRewardWeight(withoutReward) {}
    int Select(const std::vector<Reachable>& cells, int bet) const override;

private:
    float WithRewardWeight;
    float WithoutRewardWeight;
};

// The first roll of a player's life always brings something.
class FUEMoveLogic : public IMoveLogic {
public:
    int Select(const std::vector<Reachable>& cells, int bet) const override;
};

// Always as far.
class DiceCheatLogic : public IMoveLogic {
public:
    explicit DiceCheatLogic(int count) : moves(count) {}
    int Select(const std::vector<Reachable>&, int) const override { return moves; }

private:
    int moves;
};

}  // namespace events
