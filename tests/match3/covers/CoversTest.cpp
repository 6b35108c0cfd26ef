#include <gmock/gmock.h>

#include <stdexcept>

#include "match3/board/ContentAssistant.h"
#include "match3/covers/BlockAbility.h"
#include "match3/covers/HoneyAbility.h"
#include "match3/covers/IceAbility.h"
#include "match3/covers/IceChestnutAbility.h"
#include "match3/covers/LockAbility.h"
#include "match3/covers/MultiBlock.h"
#include "match3/covers/SpecialSlotGenerationAbility.h"
#include "match3/pieces/WalkingAnimal.h"
#include "tests/MatchBoard.h"

namespace match3 {

// What no board in letters can say. The others stand in tests/match3/boards.
class Covers : public testing::Test, protected MatchBoard {
protected:
    static constexpr const char* Level =
        "colours o a b l\n"
        "field\n"
        "  a b l b p\n"
        "  b l o a g\n"
        "  o g b f g\n"
        "  l a o g b\n";

    template <class T>
    T& Cover(AbilityRoot& root, std::string_view name) {
        T& cover = *ContentAssistant::GetItem<T>(name);
        root.AddAbility(cover);
        return cover;
    }
};

TEST_F(Covers, ARopeIsHitBeforeTheIceBelowIt) {
    Begin(Level);
    field.Cover(ChipAt(1, 1), 1, 2);
    SlotAt(1, 1).ProcessMatch({});
    EXPECT_EQ(ChipAt(1, 1).GetAbility<LockAbility>(), nullptr);
    EXPECT_EQ(ChipAt(1, 1).GetAbility<IceAbility>()->Power(), 2);
    world.Step();
    SlotAt(1, 1).ProcessMatch({});
    EXPECT_EQ(ChipAt(1, 1).GetAbility<IceAbility>()->Power(), 1);
}

TEST_F(Covers, ThatDontExistAreLeftOut) {
    Begin(Level);
    field.Cover(ChipAt(0, 0), 3, 1);
    EXPECT_TRUE(ChipAt(0, 0).GetAbility<IceAbility>());
    EXPECT_FALSE(ChipAt(0, 0).GetAbility<LockAbility>());
    EXPECT_EQ(ChipAt(0, 0).GetAbilityCount(), 1);
}

TEST_F(Covers, OnlyOneBlastInAMoveCountsForIce) {
    Begin(Level);
    field.Cover(ChipAt(1, 1), 0, 3);
    IceAbility& ice = *ChipAt(1, 1).GetAbility<IceAbility>();
    SlotAt(1, 1).ProcessExplode({.isOnce = true});
    SlotAt(1, 1).ProcessExplode({.isOnce = true});
    EXPECT_EQ(ice.Power(), 2);
    SlotAt(1, 1).ProcessExplode({});
    EXPECT_EQ(ice.Power(), 1);
}

TEST_F(Covers, ABoxOverAPieceLosesALevelInEachEvent) {
    Begin(Level);
    BlockAbility& box = Cover<BlockAbility>(ChipAt(1, 1), "BlockAbility");
    box.Initialize(2);
    box.OnMatchNear(0);
    EXPECT_EQ(box.GetPower(), 2) << "it has come with this event";
    for (int i = 0; i < 2; ++i) {
        SessionAssistant::RaiseEventCount();
        box.OnMatchNear(0);
        box.OnExplode({});
    }
    EXPECT_TRUE(ChipAt(1, 1).EmptyAbilityList());
    EXPECT_THROW(box.Initialize(0), std::out_of_range);
}

TEST_F(Covers, ABoxOverAnEmptyCellHoldsUpAPanther) {
    Begin("colours o a b l\nfield\n  a b a b\n  Pan/3 o/3 b/3 l/5\n  b a b a\n");
    Cover<BlockAbility>(SlotAt(2, 1), "BlockAbility").Initialize(1);
    ChipAt(2, 1).HideChip();
    SlotAt(1, 1).ProcessExplode({});
    Settle();
    EXPECT_TRUE(dynamic_cast<Panther*>(field.GetChip(1, 1))) << Rows();
}

TEST_F(Covers, HoneyThatARocketAimsAtIsToldOnce) {
    struct Listener : engine::Referable, IHoneyEventHandler {
        void OnHoneyDestroy(HoneyAbility&, Interact::Explosion explosion) override {
            heard.push_back(explosion);
        }
        std::vector<Interact::Explosion> heard;
    } listener;
    Begin("colours o a b l\nfield\n  a b%\n  b% l\n");
    EventManager::AddHandler(&listener);
    EventManager::Notify<IDragonEventHandler>(
        [&](auto& handler) { handler.OnDragonTarget(&SlotAt(1, 1)); });
    SlotAt(1, 1).ProcessExplode({});
    SlotAt(0, 0).ProcessExplode({});
    EXPECT_THAT(listener.heard,
                testing::ElementsAre(Interact::Explosion::FireRocket, Interact::Explosion::Fire));
}

// The box takes the match for the lemon that was moved last, and a bomb takes its cell.
TEST_F(Covers, ABombTakesThePlaceOfWhatACoverHasSaved) {
    Begin("colours o a b l\nfield\n  a b l a\n  l l b l\n  a b a b\n");
    Cover<BlockAbility>(ChipAt(2, 2), "BlockAbility").Initialize(3);
    AnimationAssistant::Main().SwapChipTo(ChipAt(2, 2), Side::Bottom);
    Settle();
    EXPECT_EQ(ChipAt(2, 1).powerup, Chip::PowerupType::Bomb);
    EXPECT_EQ(field.allChips.size(), 12u);
}

TEST_F(Covers, AChestnutFreezesWhatLiesBesideIt) {
    Begin(Level);
    Cover<IceChestnutAbility>(ChipAt(2, 1), "IceChestnut");
    field.Cover(ChipAt(3, 1), 1, 0);
    SlotAt(2, 1).ProcessExplode({});
    SlotAt(2, 1).ProcessExplode({});
    EXPECT_TRUE(ChipAt(2, 1).Has(LockSwap));
    Settle();
    EXPECT_EQ(Rows(),
              "a   b   l   b   p\n"
              "b   l   o*2 a   g\n"
              "o   g*2 b   f=  g\n"
              "l   a   o*2 g   b\n");
    EXPECT_TRUE(ChipAt(2, 1).EmptyAbilityList());
}

TEST_F(Covers, ABigBlockIsHitOnceForEachOfItsCells) {
    data = ReadLevelText(engine::ParseOutline(Level, "the test's board"));
    CellData& cell = data.GetCell(1, 2);  // two rows of it lie below the first two
    cell.fruit = static_cast<int>(ChipType::MultiSlotBlock);
    cell.width = cell.height = 2;
    cell.boxLevel = 3;
    FieldAssistant::CreateField(data);
    SessionAssistant::Main().StartSession();
    Chip& below = ChipAt(2, 0);
    EXPECT_TRUE(below.Has(LockSwap | LockMatch));
    for (auto [x, y] : {Cell{1, 1}, Cell{2, 1}, Cell{1, 0}}) {
        ASSERT_TRUE(SlotAt(2, 0).HasBlock());
        SlotAt(x, y).ProcessExplode({});
    }
    EXPECT_FALSE(SlotAt(2, 0).HasBlock());
    EXPECT_TRUE(SlotAt(1, 1).gravity);
    EXPECT_FALSE(below.Has(LockSwap | LockMatch));
}

TEST_F(Covers, ASpecialGeneratorMakesEveryThirdPieceItself) {
    data = ReadLevelText(engine::ParseOutline(Level, "the test's board"));
    CellData& cell = data.GetCell(0, 0);
    cell.birth = false;
    cell.sG = {.enabled = true, .charges = 2, .items = {{1027, 1}}};
    FieldAssistant::CreateField(data);
    SessionAssistant::Main().StartSession();
    std::string made;
    for (int i = 0; i < 6; ++i) {
        ChipAt(0, 3).HideChip();
        Settle();
        made += ChipAt(0, 3).Object().Name() == "ColoredUmbrella" ? 'U' : '.';
    }
    EXPECT_EQ(made, "..U..U");
}

}  // namespace match3
