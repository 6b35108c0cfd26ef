#include "match3/board/Slot.h"

#include <gmock/gmock.h>

#include "tests/MatchBoard.h"

namespace match3 {

// Writes down what reaches it.
class Listening : public Ability {
    REFLECTED(Ability)

    bool OnMatchNear(int id) override {
        heard.push_back(id);
        return false;
    }
    bool OnExplode(Interact::ExplosionInfo) override {
        ++blasts;
        return takes;
    }

    std::vector<int> heard;
    int blasts = 0;
    bool takes = false;
};
FIELDS(Listening)

class SlotTest : public testing::Test, protected MatchBoard {
protected:
    SlotTest() { Begin("colours o a b l\nfield\n  o a b\n  a b l\n  b l o\n"); }

    Listening& Listen(AbilityRoot& root) {
        auto& ability = world.Create("listening").Add<Listening>();
        root.AddAbility(ability);
        return ability;
    }
};

TEST_F(SlotTest, NeighboursHearOfAMatchOnce) {
    Listening& above = Listen(SlotAt(1, 2));
    Listening& beside = Listen(SlotAt(2, 1));
    SlotAt(1, 1).ProcessMatch({.notify = true});
    EXPECT_THAT(above.heard, testing::ElementsAre(2));
    EXPECT_EQ(SlotAt(1, 2).matchSide, 1);
    EXPECT_EQ(SlotAt(2, 1).matchSide, 2);
    SlotAt(2, 2).ProcessMatch({.notify = true});
    EXPECT_THAT(above.heard, testing::ElementsAre(2)) << "it heard of one in this step already";
    EXPECT_THAT(beside.heard, testing::ElementsAre(2));
}

TEST_F(SlotTest, WhatLiesOnTopTakesAnExplosion) {
    Listening& ice = Listen(ChipAt(1, 1));
    ice.takes = true;
    SlotAt(1, 1).ProcessExplode({});
    EXPECT_EQ(ice.blasts, 1);
    EXPECT_FALSE(ChipAt(1, 1).IsDestroing());
    ice.Object().Destroy();
    SlotAt(1, 1).ProcessExplode({});
    EXPECT_TRUE(ChipAt(1, 1).IsDestroing());
}

TEST_F(SlotTest, WallsCutTheWaysAcrossThem) {
    engine::Component& wall = world.Create("wall").Add<Listening>();
    SlotAt(0, 0).SetWall(Side::Top, &wall);
    EXPECT_EQ(SlotAt(0, 0).GetNearSlot(Side::Top), nullptr);
    EXPECT_EQ(SlotAt(0, 1).GetNearSlot(Side::Bottom), nullptr);
    EXPECT_EQ(SlotAt(0, 0).GetNearSlot(Side::TopRight), &SlotAt(1, 1));
    SlotAt(0, 0).SetWall(Side::Right, &wall);
    EXPECT_EQ(SlotAt(1, 1).GetNearSlot(Side::BottomLeft), nullptr);
}

TEST_F(SlotTest, SeveralCanHoldOneLock) {
    Chip& chip = ChipAt(0, 0);
    HeldLocks first(chip, LockSwap | LockMatch);
    {
        HeldLocks second(chip, LockSwap);
        first.Release();
        EXPECT_TRUE(chip.Has(LockSwap));
        EXPECT_FALSE(chip.Has(LockMatch));
    }
    EXPECT_FALSE(chip.Has(LockSwap));
}

TEST_F(SlotTest, HoldsOfAnOldBoardAreVoid) {
    BusyHold old = SessionAssistant::matching.Take("a test");
    EXPECT_EQ(SessionAssistant::DescribeBusy(), "matching 1: a test 1");
    FieldAssistant::CreateField(data);
    BusyHold now = SessionAssistant::matching.Take("a test");
    old.Release();
    EXPECT_EQ(SessionAssistant::matching, 1);
}

TEST_F(SlotTest, AnExplosionThatCountsOnceBreaksOneLevelAMove) {
    OncePerMove guard;
    Interact::ExplosionInfo once{.isOnce = true};
    SessionAssistant::SetMovesCount(5);
    EXPECT_TRUE(guard.Lets(once));
    EXPECT_FALSE(guard.Lets(once));
    EXPECT_TRUE(guard.Lets({}));
    SessionAssistant::SetMovesCount(4);
    EXPECT_TRUE(guard.Lets(once));
    SessionAssistant::SetMovesCount(5);  // bought, and then made: a move of its own
    SessionAssistant::SetMovesCount(4);
    EXPECT_TRUE(guard.Lets(once));
}

TEST_F(SlotTest, APieceInNoCellIsReportedUnlessSomebodyHasIt) {
    Chip& chip = ChipAt(0, 0);
    chip.SetCarrier(&SlotAt(2, 1));
    EXPECT_EQ(chip.X(), 2);
    Settle();
    EXPECT_EQ(FieldAssistant::TakeLostPieces(), 0);
    chip.SetCarrier(nullptr);
    EXPECT_EQ(chip.X(), AbilityRoot::Nowhere);
    Settle();
    EXPECT_GT(FieldAssistant::TakeLostPieces(), 0);
}

}  // namespace match3
