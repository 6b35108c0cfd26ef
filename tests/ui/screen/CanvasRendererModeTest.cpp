#include <gtest/gtest.h>

#include "events/BaseEventPart.h"
#include "tests/ui/windows/WindowWorld.h"
#include "ui/screen/BackgroundOptimizer.h"
#include "ui/windows/UISimpleWindow.h"

namespace ui {

class CanvasRendererModeTest : public testing::Test, protected WindowWorld {
protected:
    CanvasRendererModeTest() {
        Write("Modes.asset",
              "CanvasRendererModeSettings\n"
              "  modes\n"
              "    - id near, orderLayer 7, planeDistance 5\n"
              "    - id far, orderLayer 1\n");
        Write("Park.scene",
              "park: fill\n"
              "  + CanvasRendererModeControllerWithBackOptimizer settings Modes\n"
              "  eye: Camera\n"
              "  still: Photo, fill\n"
              "    + BackgroundOptimizer still\n");
        park = &engine::Assets::Get<engine::Template>("Park")->Make();
        modes = park->Get<CanvasRendererModeController>();
        Manager().canvasRendererModeController = modes;
    }

    engine::Camera* Eye() { return park->Child("eye")->Get<engine::Camera>(); }
    bool IsLive() { return BackgroundOptimizer::Instance()->IsDisabled(); }

    engine::Ref<engine::SceneObject> park;
    engine::Ref<CanvasRendererModeController> modes;
};

TEST_F(CanvasRendererModeTest, OneModeAtATimeAndBack) {
    engine::Canvas& canvas = Manager().Canvas();
    canvas.order = 3;
    modes->RevertMode();
    modes->ApplyMode("nothing", Eye());
    EXPECT_FALSE(IsLive());
    modes->ApplyMode("near", Eye());
    modes->ApplyMode("far", Eye());
    EXPECT_EQ(canvas.order, 7);
    EXPECT_EQ(canvas.camera, Eye());
    EXPECT_EQ(canvas.Object().WorldPosition().z, 5);
    EXPECT_TRUE(IsLive());
    modes->RevertMode();
    modes->RevertMode();
    EXPECT_EQ(canvas.order, 3);
    EXPECT_EQ(canvas.camera, nullptr);
    EXPECT_FALSE(IsLive());
}

TEST_F(CanvasRendererModeTest, EndsWithTheWindowThatAskedForIt) {
    const char* switcher =
        "  + CanvasRenderModeSwitcher window W, _renderMode near, _turnOnOnEnable\n";
    UIBaseWindow& closed = Make<UISimpleWindow>("W", switcher);
    closed.OpenWindow();
    EXPECT_NE(modes->CurrentMode(), nullptr);
    closed.CloseWindow();
    EXPECT_EQ(modes->CurrentMode(), nullptr);
    closed.OpenWindow();
    Manager().RemoveWindow(closed);
    world.Step();
    EXPECT_EQ(modes->CurrentMode(), nullptr);
}

TEST_F(CanvasRendererModeTest, BelongsToTheWindowsOfAnEventWhileItRuns) {
    Write("Event.asset",
          "UIWindowCanvasRenderModePart\n  canvasRenderModeId near, windowIds A B C\n");
    auto* part = engine::Assets::Get<events::EventPart>("Event");
    UIBaseWindow& a = Make<UISimpleWindow>("A");
    part->OnInit();
    a.OpenWindow();
    EXPECT_NE(modes->CurrentMode(), nullptr);
    a.CloseWindow();
    EXPECT_EQ(modes->CurrentMode(), nullptr);

    UIBaseWindow& removed = Make<UISimpleWindow>("B");
    removed.OpenWindow();
    Manager().RemoveWindow(removed);
    EXPECT_EQ(modes->CurrentMode(), nullptr);
    for (int level = 1; level <= 2; ++level) {  // the window of each goes with its scene
        UIBaseWindow& b = *Manager().GetWindow("B");
        b.OpenWindow();
        EXPECT_NE(modes->CurrentMode(), nullptr) << level;
        b.Object().Destroy();
        world.Step();
        EXPECT_EQ(modes->CurrentMode(), nullptr) << level;
    }

    a.OpenWindow();
    part->OnDisable();
    EXPECT_EQ(modes->CurrentMode(), nullptr);
    a.CloseWindow();
    a.OpenWindow();
    Make<UISimpleWindow>("C").OpenWindow();
    EXPECT_EQ(modes->CurrentMode(), nullptr);
}

}  // namespace ui
