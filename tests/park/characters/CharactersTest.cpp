#include "park/characters/Characters.h"

#include <gtest/gtest.h>

#include "engine/base/Format.h"
#include "engine/scene/Time.h"
#include "park/Ground.h"
#include "park/characters/CharacterAnimatorController.h"
#include "park/characters/CharacterData.h"
#include "park/characters/MainCharacterAI.h"
#include "park/characters/MovementController.h"
#include "park/culling/CharacterItem.h"
#include "story/graph/QuestObject.h"
#include "tests/StepUntil.h"
#include "tests/park/WrittenPark.h"

namespace park {

using engine::Vec3;
using Idle = Characters::Idle;

// A meadow with three places in a row, 4 apart, a bench, and a place that no path leads to.
constexpr const char* Meadow = R"(west 0 0, to middle
middle 400 0, to east
east 800 0
bench 400 300, to middle, seat
island 0 900
)";

constexpr const char* Person = R"(with name ""
person: at 0 0
  + BaseCharacter characterName $name
    skinManager
      skins
        - summer coat
        - default looks
  + Animator Moves
  + CharacterAnimatorController
  + MovementController pathfinderName Meadow
  + MainCharacterAI
  coat: Figure art nobody
  looks: Figure art nobody
)";

constexpr const char* Moves = R"(StateMachine
  parameters
    - forward
    - sit
    - wave
  states
    - idle
    - name wave, tag BlockMove
  changes
    - from idle, to wave, when wave
)";

class CharactersTest : public testing::Test, protected WrittenPark {
protected:
    CharactersTest() {
        WritePaths(Meadow);
        Write("park/Moves.asset", Moves);
        Write("park/parts/Person.scene", Person);
        Write("park/people/Ada.scene", "Ada: Person Ada\n");
        Write("park/people/Bo.scene", "Bo: Person Bo\n");
        WritePeople(
            "    - Ada park people/Ada\n    - Bo park people/Bo\n"
            "  cullingGroups\n    - Bo yes east\n");
        Write("park/CharacterActionsScriptableObjects/AdaDefaultIdle.asset", R"(IdleObject
  stage
    - stageName stroll, weight 1
      action
        - GoToNamedPointNode CharacterName Ada, pointName west, Speed 1
        - GoToNamedPointNode CharacterName Ada, pointName east, Speed 1
)");
        WriteAnswers("Ada", {2, 6});
        WriteAnswers("Anybody", {0});
        Open();
    }

    // Each is a direction in which somebody looks for a second.
    void WriteAnswers(const std::string& who, std::initializer_list<int> directions) {
        std::string stages = "IdleObject\n  stage\n";
        for (int direction : directions) {
            stages += engine::Format(
                "    - stageName look{0}, weight 1\n      action\n"
                "        - StopNode DirectionToLookAfter {0}, Immediate\n"
                "        - PauseNode Duration 1\n",
                direction);
        }
        Write("park/CharacterActionsScriptableObjects/" + who + "ClickActions.asset", stages);
    }

    BaseCharacter& Make(const std::string& name, Vec3 place = {}) {
        return *Characters::CreateCharacterInScene(name, place, 0, Idle::Off);
    }
    static bool Stands(BaseCharacter& who) { return !who.MovementController->IsMoving; }

    void Play(const std::string& scene) {
        engine::DataAsset& asset = engine::Assets::Add(
            "park:scene", engine::Assets::ReadText(
                              "QuestObject\n  stage\n    - stageName it\n      action\n" + scene,
                              "park:scene.asset"));
        dynamic_cast<story::QuestObject&>(asset).ShowCutscene();
    }
};

TEST_F(CharactersTest, WalksAlongThePathsAndStandsWhereAndAsTold) {
    BaseCharacter& ada = Make("Ada");
    ada.MovementController->MoveToTarget("east", 2, 2);
    world.Steps(60);
    EXPECT_NEAR(ada.GetPosition().x, 2, 0.1);
    EXPECT_NEAR(ada.GetRotation(), 90, 15);
    EXPECT_TRUE(StepUntil([&] { return Stands(ada); }, 5));
    world.Steps(120);
    EXPECT_EQ(ada.GetPosition(), Vec3(8, 0, 0));
    EXPECT_NEAR(ada.GetRotation(), 270, 1);
}

TEST_F(CharactersTest, NobodyStandsInSomebodyElse) {
    BaseCharacter& ada = Make("Ada", {8, 0, 0});
    BaseCharacter& bo = Make("Bo");
    bo.MovementController->MoveToTarget("east", 2, 0);
    EXPECT_TRUE(StepUntil([&] { return Stands(bo); }, 10));
    float apart = Distance(ada.GetPosition(), bo.GetPosition());
    EXPECT_GT(apart, 0.8);
    EXPECT_LT(apart, 1.2);

    // He goes round her on his way back.
    ada.SetPosition({4, 0, 0});
    bo.MovementController->MoveToTarget("west", 2, 0);
    EXPECT_TRUE(StepUntil(
        [&] {
            EXPECT_GT(Distance(ada.GetPosition(), bo.GetPosition()), 0.3);
            return Stands(bo);
        },
        10));
    EXPECT_EQ(bo.GetPosition(), Vec3());
}

TEST_F(CharactersTest, SitsCloserThanHeStands) {
    Make("Ada", Ground::FromPoints({440, 300}));
    BaseCharacter& bo = Make("Bo");
    bo.MovementController->MoveToTarget("bench", 2, 0);
    EXPECT_TRUE(StepUntil([&] { return Stands(bo); }, 10));
    EXPECT_LT(Distance(bo.GetPosition(), Ground::FromPoints({400, 300})), 0.01);
}

TEST_F(CharactersTest, IsNeverThereTwice) {
    BaseCharacter& ada = Make("Ada");
    EXPECT_EQ(&Make("Ada", {3, 0, 1}), &ada);
    EXPECT_EQ(ada.GetPosition(), Vec3(3, 0, 1));

    CharacterData saved;
    ada.SetRotation(359.9f);
    ada.SetSkin("summer");
    saved.LoadAllCharacters();
    saved.characters.push_back(saved.characters[0]);
    saved.Apply();
    EXPECT_EQ(world.All<BaseCharacter>().size(), 1);

    Characters::RemoveCharacterFromScene("Ada");
    world.Step();
    saved.Apply();
    ASSERT_EQ(world.All<BaseCharacter>().size(), 1);
    BaseCharacter& again = *Characters::GetCharacterByName("Ada");
    EXPECT_EQ(again.GetPosition(), Vec3(3, 0, 1));
    EXPECT_EQ(again.GetRotation(), 359);
    EXPECT_EQ(again.skinManager.currentSkin, "summer");
    EXPECT_FALSE(again.CharacterAI->IsEnabled());
}

TEST_F(CharactersTest, LivesUntilASceneNeedsHimAndAfterwards) {
    BaseCharacter& ada = *Characters::CreateCharacterInScene("Ada", {4, 0, 0}, 0, Idle::On);
    world.Steps(30);
    EXPECT_LT(ada.GetPosition().x, 3.9);  // on her stroll to the west

    float begin = ada.GetPosition().x;
    Characters::DisableCharacters();
    world.Step();
    EXPECT_EQ(ada.GetPosition().x, begin);  // what she had in mind is left undone
    Play("        - GoToNamedPointNode CharacterName Ada, pointName east, Speed 3\n");
    world.Steps(60);
    EXPECT_GT(ada.GetPosition().x, 5);
    EXPECT_TRUE(StepUntil([] { return !story::ActionManager::Plays(); }, 10));
    EXPECT_NEAR(ada.GetPosition().x, 8, 0.1);
    world.Steps(120);
    EXPECT_LT(ada.GetPosition().x, 7);
}

TEST_F(CharactersTest, ASceneGoesOnWhereNobodyCanWalk) {
    BaseCharacter& ada = Make("Ada");
    Play(
        "        - GoToNamedPointNode CharacterName Ada, pointName nowhere, Speed 1\n"
        "        - GoToNamedPointNode CharacterName Ada, pointName island, Speed 1\n"
        "        - GoToNamedPointNode CharacterName Nobody, pointName east, Speed 1\n"
        "        - GoToAndDeleteNode CharacterName Ada, pointName island, Speed 1\n"
        "        - AddCharacterNamedPointNode characterName Ada, pointName middle\n");
    EXPECT_TRUE(StepUntil([] { return !story::ActionManager::Plays(); }, 1));
    EXPECT_EQ(Characters::FindCharacter("Ada"), &ada);
    EXPECT_EQ(ada.GetPosition(), Vec3(4, 0, 0));
}

TEST_F(CharactersTest, LeavesByAPathAndIsGone) {
    Make("Ada");
    Play("        - GoToAndDeleteNode CharacterName Ada, pointName middle, Speed 2\n");
    world.Steps(10);
    EXPECT_EQ(Characters::FindCharacter("Ada"), nullptr);
    EXPECT_EQ(world.All<BaseCharacter>().size(), 1);
    world.Steps(150);
    EXPECT_TRUE(world.All<BaseCharacter>().empty());
    // The next one may go there, too.
    BaseCharacter& bo = Make("Bo");
    bo.MovementController->MoveToTarget("middle", 2, 0);
    EXPECT_TRUE(bo.MovementController->IsMoving);
}

TEST_F(CharactersTest, RestsOutOfSightUntilASceneNeedsHim) {
    auto& eye = world.Create("eye").Add<engine::Camera>();
    eye.halfHeight = 100;
    auto& manager = world.Create("culling").Add<CullingManager>();
    manager.targetCamera = &eye;
    auto& bound = world.Create("bound").Add<CullingBound>();
    bound.position = {800, 0};
    bound.radius = 200;
    manager.cullingBoundsGroups.emplace_back().groupName = "east";
    manager.cullingBoundsGroups[0].bounds.emplace_back(&bound);
    world.Step();

    CharacterData saved;
    saved.characters = {{"Ada", false, {8, 0, 0}}, {"Bo", false, {8, 0, 0}}};
    saved.Apply();
    BaseCharacter& bo = *Characters::FindCharacter("Bo");
    EXPECT_FALSE(bo.Object().IsOn());
    EXPECT_TRUE(Characters::FindCharacter("Ada")->Object().IsOn());
    eye.Object().SetPosition({800, 0, 0});
    world.Step();
    EXPECT_TRUE(bo.Object().IsOn());
    Play("        - DisableCullingNode characterName Bo\n");
    world.Steps(3);
    eye.Object().SetPosition({});
    world.Step();
    EXPECT_TRUE(bo.Object().IsOn());
}

// Each of her answers in turn, so that one doesn't hear the same twice. Who has none looks at us.
TEST_F(CharactersTest, AnswerWhoeverTouchesThem) {
    auto touched = [this](BaseCharacter& who) {
        who.CharacterAI->Enable(true);
        who.CharacterAI->StartIdle();
        who.CharacterAI->StartClickAction();
        world.Steps(5);
        const float yaw = who.GetRotation();
        world.Steps(90);
        return yaw;
    };
    constexpr float Left = 270, Right = 90, AtUs = 180;
    BaseCharacter& ada = Make("Ada");
    EXPECT_EQ(touched(ada), Left);
    EXPECT_EQ(touched(ada), Right);
    EXPECT_EQ(touched(ada), Left);
    EXPECT_EQ(touched(Make("Bo")), AtUs);
}

TEST_F(CharactersTest, TellsWhenWhatWasPlayedIsOver) {
    BaseCharacter& ada = Make("Ada");
    CharacterAnimatorController& player = *ada.AnimController;
    using Play = CharacterAnimatorController::Play;
    player.PlayAnimation("sit", 0.5f, Play::ForTime);
    world.Steps(29);
    EXPECT_TRUE(player.isWaitEndAnimation && player.Animator->GetBool("sit"));
    world.Steps(3);
    EXPECT_TRUE(player.isSetAnimationEnd && !player.Animator->GetBool("sit"));

    ada.MovementController->MoveToTarget("east", 1, 0);
    player.PlayAnimation("wave", 0, Play::Once);
    world.Steps(2);
    Vec3 place = ada.GetPosition();
    world.Steps(30);
    EXPECT_EQ(ada.GetPosition(), place);  // nobody walks while they wave

    player.PlayAnimation("fly", 0, Play::Once);  // what she can't do
    EXPECT_TRUE(player.isSetAnimationEnd && Stands(ada));
}

}  // namespace park
