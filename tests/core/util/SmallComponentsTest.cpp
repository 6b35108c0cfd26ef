/*
 * Checks small components in scenes written as text, and the rule by which two tile filters match.
 * Make writes the scene to a temporary folder, adds that as a bundle and builds the objects from
 * it. The components are then driven through the slider, the size of the display or a step of the
 * world.
 */
#include <gmock/gmock.h>

#include "core/spare/TileFilter.h"
#include "engine/base/Files.h"
#include "engine/canvas/Image.h"
#include "engine/canvas/Slider.h"
#include "engine/data/Assets.h"
#include "engine/data/Content.h"
#include "engine/draw/Display.h"
#include "engine/scene/Template.h"
#include "engine/scene/Time.h"
#include "engine/scene/World.h"
#include "tests/TemporaryFolder.h"

namespace core {

using engine::Colour;
using engine::SceneObject;
using engine::Time;

class SmallComponentsTest : public testing::Test {
protected:
    SceneObject& Make(const std::string& scene) {
        engine::Files::Write(folder / "Test.scene", scene);
        engine::Content::AddBundle(folder.path);
        return engine::Assets::Get<engine::Template>("Test")->Make();
    }

    // Declared first, so the folder outlives the world.
    TemporaryFolder folder;
    engine::World world;
};

TEST_F(SmallComponentsTest, ASliderSetsTheGamesSpeed) {
    SceneObject& panel = Make(
        "panel:\n"
        "  + TimeScaleControllerWithOptions timeScaleSlider speed, selectedColor #ff0000\n"
        "    options\n"
        "      - value 1, image normal\n"
        "      - value 2, image fast\n"
        "  speed: Slider lowest 0, highest 4\n"
        "  normal: Image\n"
        "  fast: Image\n");
    auto colour = [&](const char* option) {
        return panel.Child(option)->Get<engine::Image>()->colour;
    };
    // The option whose value equals the speed is coloured: at the start that is 1, before the
    // slider has been touched.
    EXPECT_EQ(colour("normal"), (Colour{1, 0, 0}));
    engine::Slider& speed = *panel.Child("speed")->Get<engine::Slider>();
    speed.SetValue(2);
    EXPECT_EQ(Time::Scale(), 2);
    // The option left behind gets its plain colour back.
    EXPECT_EQ(colour("normal"), Colour());
    EXPECT_EQ(colour("fast"), (Colour{1, 0, 0}));
    panel.SetActive(false);
    // The slider itself still moves, but with the panel off its value no longer reaches the game's
    // speed.
    speed.SetValue(3);
    EXPECT_EQ(Time::Scale(), 2);
}

TEST_F(SmallComponentsTest, TheSkeletonScalerLeaves16To9Alone) {
    // 1920 by 1080 is 16:9 and 1440 by 1080 is the narrower 4:3, and both keep scale 1. 2400 is
    // wider and is scaled down.
    for (auto [width, scale] : {std::pair(1920, 1.f), {1440, 1.f}, {2400, 0.5925926f}}) {
        engine::Display::Set({static_cast<float>(width), 1080});
        SceneObject& view = Make("view:\n  + UISkeletonScaler\n");
        world.Step();
        EXPECT_FLOAT_EQ(view.Scale().x, scale) << width;
    }
}

TEST(TileFilterTest, AGroupStandsAboveTheMasks) {
    Filter red{.CategoryBits = TileFilter::COLOR_RED_TILE};
    Filter notRed{.CategoryBits = TileFilter::COLOR_BLUE_TILE, .MaskBits = 6};
    EXPECT_TRUE(TileFilter::Match(red, red));
    EXPECT_FALSE(TileFilter::Match(red, notRed));
    // A shared positive group matches even though the masks have just said no.
    red.GroupIndex = notRed.GroupIndex = 2;
    EXPECT_TRUE(TileFilter::Match(red, notRed));
    // A shared negative group refuses even a filter that matched itself above.
    red.GroupIndex = -1;
    EXPECT_FALSE(TileFilter::Match(red, red));
}

}  // namespace core
