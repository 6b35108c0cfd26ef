/*
 * Checks how a UIPresetManager dresses a window from a settings asset and undoes it again, and how
 * the helpers store a rectangle or anchor it. The fixture writes a bundle of pictures, a prefab,
 * the settings and the window, loads it and makes the window from its template. Each test then
 * works on that fresh window. Data and preset components find each other by id, so the numbers in
 * the two texts have to agree.
 */
#include "ui/spare/UIPresetManager.h"

#include <gmock/gmock.h>

#include "tests/GameBundles.h"
#include "ui/spare/RectTransformPresetApplyUtils.h"

namespace ui {

using engine::SceneObject;
using engine::Vec2;
using engine::Vec3;

class UIPresetManagerTest : public testing::Test, protected GameBundles {
protected:
    // The files must be written before LoadBundles, and the window can be made only after it,
    // since its template and what that refers to come from the bundle.
    UIPresetManagerTest() {
        Write("looks/Fruit/apple.svg", "<svg viewBox=\"0 0 8 8\"/>");
        Write("looks/Fruit/pear.svg", "<svg viewBox=\"0 0 8 8\"/>");
        Write("looks/parts/Gift.scene", "gift: size 30\n");
        // There are two presets, at index 0 and 1, and the second is empty. Id 7 has no
        // counterpart in the window, so the first also shows that data nobody asks for does no
        // harm.
        Write("looks/Looks.asset",
              "PresetSettings\n"
              "  presets\n"
              "    -\n"
              "      data\n"
              "        - BackPresetData id 1\n"
              "          back\n"
              "            id apples, spriteReference apple looks Fruit/apple, color #ff0000\n"
              "            position\n"
              "              sizeDelta 10 20, rotation 0 0 90\n"
              "          decorItems\n"
              "            - id pear, spriteReference pear looks Fruit/pear, imageType Tiled\n"
              "            - id other, spriteReference pear looks Fruit/pear\n"
              "        - GiftsPresetData id 2\n"
              "          giftItems\n"
              "            - id first, prefabReference gift looks parts/Gift\n"
              "        - ButtonPresetData id 7\n"
              "    -\n");
        // Two components share id 1. One has an image to change, while the other has neither image
        // nor asset reference and can take only the decor items.
        Write(
            "looks/Window.scene",
            "window: size 400\n"
            "  + UIPresetManager uiPresets back backAgain gifts, presets Looks\n"
            "  back: Image, fill\n"
            "    + UISpriteAssetReference\n"
            "    + UIBackPreset id 1, root back, backAssetReference back, decorItemTemplate item\n"
            "  backAgain: UIBackPreset id 1, root backAgain, decorItemTemplate item, size 10\n"
            "  gifts: UIGiftsPreset id 2, root gifts, size 10\n"
            "  item: Image, off, size 10\n"
            "    + UISpriteAssetReference\n");
        LoadBundles();
        window = &engine::Assets::Get<engine::Template>("Window")->Make();
        manager = window->Get<UIPresetManager>();
    }

    // Keeps the order of the children, so that the expectations check the order in which items
    // were added too.
    std::vector<std::string> NamesBelow(const SceneObject& object) {
        std::vector<std::string> names;
        for (auto& child : object.Children()) {
            names.push_back(child->Name());
        }
        return names;
    }

    engine::Ref<SceneObject> window;
    engine::Ref<UIPresetManager> manager;
};

TEST_F(UIPresetManagerTest, GivesEachGroupItsLookAndTakesItBack) {
    SceneObject& back = *window->Child("back");
    SceneObject& again = *window->Child("backAgain");
    SceneObject& gifts = *window->Child("gifts");
    EXPECT_FALSE(manager->IsReady());
    // Index 2 is past the last preset, so nothing may change.
    manager->SetPreset(2);
    EXPECT_TRUE(again.Children().empty());
    manager->SetPreset();
    EXPECT_EQ(back.Name(), "apples");
    EXPECT_EQ(back.Get<engine::Image>()->picture, "looks:Fruit/apple");
    EXPECT_EQ(back.Get<engine::Image>()->colour.g, 0);
    EXPECT_EQ(back.Angles(), Vec3(0, 0, 90));
    // The back fills its window of 400, so the sizeDelta of 10 20 comes on top of that: 410 by
    // 420.
    EXPECT_EQ(back.Rect()->Size(), Vec2(410, 420));
    EXPECT_THAT(NamesBelow(back), testing::ElementsAre("pear", "other"));
    EXPECT_THAT(NamesBelow(again), testing::ElementsAre("pear", "other"));
    // The template item is off, so its copies have to be switched on.
    EXPECT_TRUE(again.Child("pear")->IsOn());
    EXPECT_TRUE(again.Child("pear")->Get<engine::Image>()->tiled);
    EXPECT_THAT(NamesBelow(gifts), testing::ElementsAre("first"));

    // The coroutine does nothing until it is started, and the items are gone after the next step.
    manager->ClearStepByStepCoroutine().Start();
    world.Step();
    EXPECT_TRUE(back.Children().empty());
    EXPECT_TRUE(gifts.Children().empty());
    EXPECT_TRUE(manager->IsReady());
}

TEST_F(UIPresetManagerTest, ElementsRememberWhereTheyWere) {
    engine::RectTransform& back = *window->Child("back")->Rect();
    RectTransformData before;
    before.CopyDataFromRectTransform(&back);
    // With both anchors in one corner the back no longer stretches with its window, so its size
    // can come back only if the anchors are restored as well.
    back.SetAnchors({0, 0}, {0, 0});
    back.Object().SetScale({2, 2, 2});
    before.CopyRectTranformFromData(&back);
    EXPECT_EQ(back.Size(), Vec2(400, 400));
    EXPECT_EQ(back.Object().Scale(), Vec3(1, 1, 1));
}

TEST_F(UIPresetManagerTest, AnchorsAnElementToAPointOfItsParent) {
    using Utils = RectTransformPresetApplyUtils;
    engine::RectTransform& item = *window->Child("item")->Rect();
    // With the pivot moved to the same corner as the anchors, the position from one to the other
    // is zero.
    Utils::ApplyAnchorPreset(item, ChildAlignment::UpperLeft, Utils::Pivot::Moves,
                             Utils::Position::Moves);
    EXPECT_EQ(item.AnchorMin(), Vec2(0, 1));
    EXPECT_EQ(item.Pivot(), Vec2(0, 1));
    EXPECT_EQ(item.Size(), Vec2(10, 10));
    EXPECT_EQ(item.AnchoredPosition(), Vec2(0, 0));
    // The pivot stays in the item's upper left corner while its right middle meets that of the
    // parent. From there the corner is 10 to the left and 5 up, as the item measures 10 by 10.
    Utils::ApplyAnchorPreset(item, ChildAlignment::MiddleRight, Utils::Pivot::Stays,
                             Utils::Position::Moves);
    EXPECT_EQ(item.AnchoredPosition(), Vec2(-10, 5));
    // The window is the root and has no parent whose point it could be anchored to.
    EXPECT_THROW(Utils::ApplyAnchorPreset(*window->Rect(), ChildAlignment::MiddleRight,
                                          Utils::Pivot::Stays, Utils::Position::Moves),
                 std::invalid_argument);
}

}  // namespace ui
