#include "ui/screen/BackgroundOptimizer.h"

#include <gtest/gtest.h>

#include "engine/draw/Painter.h"
#include "tests/ui/windows/WindowWorld.h"
#include "ui/windows/UISimpleWindow.h"

namespace ui {

using engine::Batch;
using engine::DrawList;

class BackgroundOptimizerTest : public testing::Test, protected WindowWorld {
protected:
    BackgroundOptimizerTest() {
        Write("Park.scene",
              "park:\n"
              "  eye: Camera\n"
              "  duck: SpriteRenderer white\n"
              "  visitor: SpriteRenderer white, layer 3\n"
              "  still: Canvas order -1\n"
              "    picture: Photo, fill\n"
              "      + BackgroundOptimizerController image picture, layerMask 1, sizeRatio 0.5\n");
        park = &engine::Assets::Get<engine::Template>("Park")->Make();
        Make<UISimpleWindow>("Base").OpenWindow();
    }

    // Of the frame: pictures of the world, then the photos among them.
    std::pair<int, int> Drawn() {
        DrawList list;
        PaintWorld(world, list);
        int quads = 0, photos = 0;
        for (const Batch& batch : list.Batches()) {
            if (batch.kind == Batch::Kind::Photo) {
                ++photos;
                engine::ImageTable::MarkTaken(list.Quads()[batch.first].image);
            } else {
                quads += static_cast<int>(batch.count);
            }
        }
        return {quads, photos};
    }

    engine::Camera& Eye() { return *park->Child("eye")->Get<engine::Camera>(); }

    engine::Ref<engine::SceneObject> park;
};

TEST_F(BackgroundOptimizerTest, ReplacesTheParkWhileWindowsCoverIt) {
    EXPECT_EQ(Drawn(), std::pair(2, 0));
    UIPopupWindow& first = Make("First");
    UIPopupWindow& second = Make("Second");
    first.OpenWindow();
    world.Step();
    EXPECT_EQ(Drawn(), std::pair(1 + 2 + 1, 1)) << "what the picture shows, the park, the picture";
    world.Steps(20);
    EXPECT_FALSE(Eye().IsEnabled());
    EXPECT_EQ(Drawn(), std::pair(1 + 1, 1)) << "the picture, once more";
    EXPECT_EQ(Drawn(), std::pair(1, 0));
    second.OpenWindow();
    first.OpenWindow();
    second.CloseWindow();
    world.Steps(20);
    EXPECT_EQ(Drawn(), std::pair(1, 0));
    Manager().RemoveWindow(first);
    world.Steps(5);
    EXPECT_TRUE(Eye().IsEnabled());
    world.Steps(20);
    EXPECT_EQ(Drawn(), std::pair(2, 0));
}

TEST_F(BackgroundOptimizerTest, LeavesTheParkAliveWhereThePlayerWatchesIt) {
    UIPopupWindow& popup = Make("Popup");
    popup.OpenWindow();
    world.Steps(20);
    UIBaseWindow& dialogue = Make<UISimpleWindow>("Dialogue", "  + BackgroundOptimizerDisabler\n");
    dialogue.OpenWindow();
    world.Steps(20);
    EXPECT_TRUE(Eye().IsEnabled());
    dialogue.CloseWindow();
    popup.CloseWindow();
    popup.OpenWindow();
    world.Steps(20);
    EXPECT_FALSE(Eye().IsEnabled());
    park->Destroy();
    popup.CloseWindow();
    world.Steps(20);
}

}  // namespace ui
