#include <gmock/gmock.h>

#include "engine/scene/World.h"
#include "match3/levels/LevelLogic.h"
#include "match3/levels/mechanics/BlacklistModule.h"

namespace match3 {

// Mechanics that a test brings along.
class TestHoney : public LevelMiniLogic {
    REFLECTED(LevelMiniLogic)
};
class TestLizards : public LevelMiniLogic {
    REFLECTED(LevelMiniLogic)
};
class TestSeamless : public LevelMiniLogic {
    REFLECTED(LevelMiniLogic)
};
FIELDS(TestHoney)
FIELDS(TestLizards)
FIELDS(TestSeamless)

static bool WantsHoney(const FieldData& level) {
    return level.AnyCell([](const CellData& cell) { return cell.yogurt > 0; });
}
static bool WantsLizards(const FieldData& level) {
    return level.lizardSettings.maxOnField > 0;
}
static bool WantsNextPart(const FieldData& level) {
    return !level.nextLevelSettings.nextLevels.empty();
}

class MiniLogicsTest : public testing::Test {
protected:
    MiniLogicsTest() {
        withHoney.lines.resize(1);
        withHoney.lines[0].cells.resize(2);
        withHoney.lines[0][1].yogurt = 1;
        withLizards.lizardSettings.maxOnField = 1;
    }

    std::string Names() {
        std::string names;
        for (auto& component : home.Components()) {
            bool counts = !component->Gone() && dynamic_cast<LevelMiniLogic*>(component.get());
            names += counts ? std::string(component->GetType().shortName) + " " : "";
        }
        return names;
    }

    engine::World world;
    KnownMechanic honey{{.name = "Honey",
                         .type = TestHoney::StaticType,
                         .isWanted = WantsHoney,
                         .lasts = Lasts::WhileWanted},
                        engine::Replaces()};
    KnownMechanic lizards{
        {.name = "Lizards", .type = TestLizards::StaticType, .isWanted = WantsLizards},
        engine::Replaces()};
    KnownMechanic seamless{{.name = "Seamless",
                            .type = TestSeamless::StaticType,
                            .isWanted = WantsNextPart,
                            .lasts = Lasts::ForTheLevel},
                           engine::Replaces()};
    engine::SceneObject& home = world.Create("level");
    LevelLogic& logic = home.Add<LevelLogic>();
    FieldData plain, withHoney, withLizards;
};

TEST_F(MiniLogicsTest, AreMadeForWhatTheLevelHas) {
    logic.Initialize(plain, false);
    EXPECT_EQ(Names(), "DragonRocketMiniLogic BlacklistModule ");
    EXPECT_TRUE(logic.IsAllMiniLogicsComplete());
    withHoney.lizardSettings.maxOnField = 1;
    logic.Initialize(withHoney, false);
    EXPECT_EQ(Names(), "TestHoney TestLizards DragonRocketMiniLogic BlacklistModule ");
    EXPECT_FALSE(logic.IsAllMiniLogicsComplete()) << "lizards hold the win back";
}

TEST_F(MiniLogicsTest, OfAnEarlierPartGoButTheOneThatLeadsOn) {
    withHoney.nextLevelSettings.nextLevels.resize(1);
    logic.Initialize(withHoney, false);
    auto* leading = logic.GetMatch3MiniLogic<TestSeamless>();
    logic.Initialize(withLizards, true);
    EXPECT_EQ(logic.GetMatch3MiniLogic<TestSeamless>(), leading);
    EXPECT_EQ(Names(), "TestSeamless TestLizards DragonRocketMiniLogic BlacklistModule ");
}

TEST_F(MiniLogicsTest, ComeAndGoWithNewRows) {
    logic.Initialize(withHoney, false);
    logic.CheckMiniLogickRepeatedly(withLizards);
    EXPECT_EQ(Names(), "DragonRocketMiniLogic BlacklistModule TestLizards ");
    logic.CheckMiniLogickRepeatedly(plain);
    EXPECT_TRUE(logic.GetMatch3MiniLogic<TestLizards>());
    logic.Remove();
    world.Step();
    EXPECT_EQ(Names(), "");
}

}  // namespace match3
