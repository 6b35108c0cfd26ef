#pragma once

#include "match3/board/Ability.h"
#include "match3/board/Constants.h"
#include "match3/covers/Area.h"

namespace match3 {

// One cell of the road that a walking animal follows. It only lies there: hits and touches pass.
// Each animal has a road of its own.
class PathAbility : public Ability {
    REFLECTED(Ability)

    Side Direction = Side::Null;  // where the road goes on; Null: it ends here

    void Initialize(Side direction) { Direction = direction; }
    void UpdateBorder();
    void OnFocused() override { UpdateBorder(); }

protected:
    virtual Area::Test IsSameRoad() const = 0;
};

class PantherPathAbility : public PathAbility {
    REFLECTED(PathAbility)

protected:
    Area::Test IsSameRoad() const override;
};

class KangarooPathAbility : public PathAbility {
    REFLECTED(PathAbility)

protected:
    Area::Test IsSameRoad() const override;
};

// The mark at the end of a road. Pieces slide around its cell.
class RoadTargetAbility : public Ability {
    REFLECTED(Ability)

    // The animal has reached it.
    void Collect();

    bool OnClick(IHandlerVisitor& visitor) override { return TellClick(visitor); }
    bool BlocksWay() const override { return true; }

protected:
    // The goal that it counts for, and what flies there.
    struct Goal {
        ChipType id;
        std::string_view flight;
    };
    virtual Goal GetGoal() const = 0;
};

class PantherTargetAbility : public RoadTargetAbility {
    REFLECTED(RoadTargetAbility)

protected:
    Goal GetGoal() const override {
        return {ChipType::Panther, Constants::PANTHER_TARGET_COLLECT_EFFECT_PREFIX};
    }
};

class KangarooTargetAbility : public RoadTargetAbility {
    REFLECTED(RoadTargetAbility)

protected:
    Goal GetGoal() const override {
        return {ChipType::Kangaroo, Constants::KANGAROO_TARGET_COLLECT_EFFECT_PREFIX};
    }
};

}  // namespace match3
