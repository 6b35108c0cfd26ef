#include "ui/screen/CanvasSafeAreaManager.h"

#include <gtest/gtest.h>

#include "engine/draw/Display.h"
#include "engine/scene/RectTransform.h"
#include "engine/scene/Template.h"
#include "tests/GameBundles.h"

namespace ui {

using engine::Display;
using engine::Vec2;

class CanvasSafeAreaManagerTest : public testing::Test, protected GameBundles {
protected:
    engine::SceneObject& Start(Vec2 screen, engine::Rect safe) {
        Display::Set(screen, safe);
        engine::Content::AddBundle(folder.path);
        Write("Root.scene",
              "root: Canvas\n"
              "  + CanvasSafeAreaManager safeAreaRoot inside, leftSafeAreaMask left\n"
              "    rightSafeAreaMask right\n"
              "  left: fill, off\n"
              "  right: fill, off\n"
              "  inside: fill\n"
              "    full: fill\n"
              "      + IgnoreSafeAreaRectTransform\n"
              "  narrow: fill\n"
              "    + ApplySafeAreaRectTransform\n");
        engine::SceneObject& root = engine::Assets::Get<engine::Template>("Root")->Make();
        world.Step();
        return root;
    }
};

TEST_F(CanvasSafeAreaManagerTest, KeepsAsMuchFreeOnBothSides) {
    engine::SceneObject& root = Start({2400, 1200}, {80, 0, 2280, 1200});
    EXPECT_EQ(CanvasSafeAreaManager::SafeRect().x, 80);
    EXPECT_EQ(CanvasSafeAreaManager::SafeRect().width, 2240);
    EXPECT_NEAR(root.Child("inside")->Rect()->AnchorMin().x, 0.0333f, 1e-4f);
    EXPECT_NEAR(root.Child("inside")->Rect()->AnchorMax().x, 0.9667f, 1e-4f);
    EXPECT_TRUE(root.Child("left")->IsOn());
    EXPECT_NEAR(root.Child("right")->Rect()->Size().x, 80 / 1.25f, 0.01f);
    // In units of the canvas, of which the screen has 1920.
    EXPECT_NEAR(root.Child("narrow")->Rect()->Size().x, 1792, 0.01f);
    EXPECT_NEAR(root.Child("inside/full")->Rect()->Size().x, 1920, 0.01f);
}

TEST_F(CanvasSafeAreaManagerTest, ChangesNothingWithoutANotch) {
    engine::SceneObject& root = Start({1920, 1080}, {0, 40, 1920, 1040});
    EXPECT_EQ(root.Child("inside")->Rect()->Size(), Vec2(1920, 1080));
    EXPECT_FALSE(root.Child("left")->IsOn());
}

}  // namespace ui
