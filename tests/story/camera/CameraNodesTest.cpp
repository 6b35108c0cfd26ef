#include <gmock/gmock.h>

#include "engine/data/Assets.h"
#include "park/Ground.h"
#include "park/camera/CameraController.h"
#include "park/characters/Characters.h"
#include "story/graph/QuestObject.h"
#include "tests/GameBundles.h"

namespace story {

using engine::Vec2;

class CameraNodesTest : public testing::Test, protected GameBundles {
protected:
    // Until the scene is over. A line is a node.
    void Play(const std::string& lines) {
        std::string name = "scene" + std::to_string(++scenes);
        Write("story/story.phrases", "");
        Write("story/" + name + ".story", lines);
        LoadBundles();
        Stages stages;
        engine::Assets::Get<QuestObject>("story:" + name)->GetActionStages(stages);
        stage = stages.at(0);
        stage->Start();
        for (int i = 0; i < 600 && !stage->IsFinished; ++i) {
            stage->Update();
            world.Step();
            widest = std::max(widest, Distance(camera.Place(), Vec2()));
        }
        EXPECT_TRUE(stage->IsFinished);
    }

    park::CameraController& MakeCamera() {
        engine::SceneObject& eye = world.Create("eye");
        eye.Add<engine::Camera>();
        return eye.Add<park::CameraController>();
    }

    void ExpectAt(Vec2 place) const {
        EXPECT_NEAR(camera.Place().x, place.x, 1);
        EXPECT_NEAR(camera.Place().y, place.y - 100, 1);
    }

    park::CameraController& camera = MakeCamera();
    std::shared_ptr<ActionStage> stage;
    int scenes = 0;
    float widest = 0;
};

TEST_F(CameraNodesTest, ShowPlacesAndThingsAndLeaveTheCameraToThePlayer) {
    world.Create("lamp").SetPosition({-300, 50, 0});
    Play("CameraNode x 5, y -1");
    ExpectAt(park::Ground::ToPoints({5, 0, -1}));
    Play("CameraNode ObjectToFollow lamp, DetachCamera");
    ExpectAt({-300, 50});
    Play("CameraNode ObjectToFollow nothing");
    ExpectAt({-300, 50});
    engine::SceneObject& tree = world.Create("tree");
    tree.SetPosition({500, 50, 0});
    tree.SetActive(false);
    Play("CameraNode ObjectToFollow tree, DetachCamera");
    ExpectAt({500, 50});
    EXPECT_FALSE(camera.IsFreezed);
}

TEST_F(CameraNodesTest, ZoomInOnSomebodyAndStayWithThem) {
    world.Create("people").Add<park::Characters>();
    engine::SceneObject& nora = world.Create("Nora");
    auto& character = nora.Add<park::BaseCharacter>();
    character.characterName = "Nora";
    park::Characters::AddCharacter(character);
    nora.SetPosition({400, 0, 0});
    Play("CameraMoveWithZoomNode CharacterToFollow Nora, zoomValue 1.5");
    EXPECT_NEAR(camera.MainCamera().halfHeight, 360, 1);
    EXPECT_TRUE(camera.IsFreezed);
    nora.SetPosition({600, 0, 0});
    world.Steps(180);
    ExpectAt({600, 0});
    Play("CameraZoomNode zoomValue 1, immediately");
    EXPECT_EQ(camera.MainCamera().halfHeight, 540);
}

TEST_F(CameraNodesTest, ShakeTheViewAndPutItBack) {
    Play(
        "CameraShakeNode duration 0.5\n"
        "  x\n"
        "    keys\n"
        "      - 0 0\n"
        "      - 0.5 40\n"
        "      - 1 0\n");
    EXPECT_GT(widest, 35);
    EXPECT_EQ(camera.Place(), Vec2());
    EXPECT_FALSE(camera.IsFreezed);
}

}  // namespace story
