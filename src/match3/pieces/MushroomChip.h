#pragma once

#include "match3/board/Constants.h"
#include "match3/pieces/CollectibleChip.h"

namespace match3 {

// What has to fall into a basket: a jug of juice,
class MushroomChip : public CollectibleChip {
    REFLECTED(CollectibleChip)

    bool DoClick(IHandlerVisitor& visitor) override { return TellClick(visitor); }

protected:
    void DoCollect() override { GoToGoal(Constants::MUSHROOM_COLLECT_EFFECT); }
};

// a winter hat,
class SantaHat : public CollectibleChip {
    REFLECTED(CollectibleChip)

protected:
    void DoCollect() override { GoToGoal(Constants::SANTA_HAT_COLLECT_EFFECT); }
};

// and a heart.
class HeartDrop : public CollectibleChip {
    REFLECTED(CollectibleChip)

protected:
    void DoCollect() override { GoToGoal(Constants::HEART_COLLECT_EFFECT); }
};

}  // namespace match3
